/*
 * Fills one of the exhibitor card templates with the company's picture, name and booth and with
 * the event's details. The place picks both the template and the matching preview setting, and
 * side is handed to the card and to each text so that they work from one size. The company comes
 * in as a prop, while the event and its settings are read from the store and may be missing, which
 * is why they are read with optional chaining throughout.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type RowOf} from '@/core/storage/schema';
import {type ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {exhibitorCardTemplates} from '../promotionCards';
import {EventLogo} from './EventLogo';
import {PromotionCard} from './PromotionCard';
import {PromotionRow} from './PromotionRow';
import {PromotionText} from './PromotionText';

type ExhibitorCardProps = {
  /** Place of the template among all. */
  place: number;
  side: number;
  exhibitor: RowOf<typeof ExhibitorModel>;
};

/** A card on which a company invites to its booth. */
export function ExhibitorCard({place, side, exhibitor}: ExhibitorCardProps) {
  const event = useAppSelector(state => state.appEvent.eventInfo);
  // Places start at 0 but the settings at 1: place 0 reads preview1, place 2 reads preview3.
  const preview = useAppSelector(state => selEventSettings(state)?.profileshare?.exhibitor?.[`preview${place + 1}`]);
  // The place must lie within the templates, since the destructuring below throws on undefined.
  const template = exhibitorCardTemplates[place];
  const {showIcon, showBoothIcon} = template;
  const {name, booth, profileimage} = exhibitor;
  const text = {template, side};
  const {kComeVisitUs, kWeAre, kExhibiting, kBoothNo} = LanguageText.dynamic;
  // The Set drops the second of two equal values, so an event whose start and end are the same
  // shows one date instead of a range. The filter then removes missing ones: with only a start the
  // row shows that date alone, and with neither it gets an empty text.
  const dates = [...new Set([event?.eventstartdate, event?.eventenddate])].filter(Boolean);
  return (
    <PromotionCard
      template={template}
      pictures={images.promotions.exhibitor}
      preview={preview}
      side={side}
      name="promote_exhibitor"
    >
      <AppImage
        source={NetworkAPI.getFilePath(profileimage, 70)}
        resizeMode="cover"
        showPlaceholder={false}
        noRetry
        style={[CommonStyles.absolute, CommonStyles.borderRadiusSmall, template.pic]}
      />
      <EventLogo style={template.logo} />
      <PromotionText {...text} element="title" text={event?.eventname} fontType="bold" fitLines={2} />
      <PromotionText {...text} element="come_visit_us" text={kComeVisitUs} fitLines={1} />
      <PromotionText {...text} element="we_are" text={kWeAre} fitLines={1} />
      <PromotionText {...text} element="exhibiting" text={kExhibiting} fitLines={1} />
      <PromotionText {...text} element="name" text={name} fontType="bold" fitLines={1} />
      <PromotionRow
        {...text}
        element="date"
        text={dates.map(date => Common.toLocalDateTime(date, 'll', 0, null, true)).join(' - ')}
        icon={showIcon ? SKIconType.calendar : undefined}
      />
      <PromotionRow
        {...text}
        element="location"
        text={event?.country ?? ''}
        icon={showIcon ? SKIconType.location : undefined}
        numberOfLines={2}
      />
      {booth ? (
        <PromotionRow
          {...text}
          element="booth"
          text={`${kBoothNo}: ${Common.parseCurrentLanguageContent(booth)}`}
          icon={showBoothIcon ? SKIconType.grid : undefined}
          numberOfLines={3}
        />
      ) : null}
    </PromotionCard>
  );
}
