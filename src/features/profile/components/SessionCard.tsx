/*
 * Lays a session's title, date and times over a promotion card, together with the speaker's name,
 * position, company and photo. The template number picks both the layout and the event's preview
 * setting, so the two belong together. Template and side then go to the card and to each text and
 * row, which all work from the same pair. The photo travels as `below`, apart from the card's
 * children.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord, type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {AppImage} from '@/core/ui/AppImage';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {sessionCardTemplates} from '../promotionCards';
import {EventLogo} from './EventLogo';
import {PromotionCard} from './PromotionCard';
import {PromotionRow} from './PromotionRow';
import {PromotionText} from './PromotionText';

type SessionCardProps = {
  /** Of the template. */
  number: number;
  side: number;
  speaker: SpeakerRecord;
  session: SessionRecord;
};

/** A card on which a speaker invites to a session. */
export function SessionCard({number, side, speaker, session}: SessionCardProps) {
  // With `number` 2 this reads `preview2`. Any level of the setting may be absent, and the card
  // then gets an undefined preview.
  const preview = useAppSelector(state => selEventSettings(state)?.profileshare?.speaker?.[`preview${number}`]);
  // `number` has to be a key of the templates, since the fields of the result are read below
  // without a check.
  const template = sessionCardTemplates[number];
  const {title, starttime, endtime} = session;
  const text = {template, side};
  const {kDateText, kTimeText} = LanguageText.dynamic;
  // The date row reads the start alone, so a session that runs past midnight shows its first day.
  const read = (time: string | undefined, format: string) => Common.toLocalDateTime(time, format, 0, null, true);
  // Without a label the row is still rendered with its date or time.
  const named = (label: string) => (template.showDateLabel ? label : undefined);
  return (
    <PromotionCard
      template={template}
      pictures={images.promotions.session}
      preview={preview}
      side={side}
      name="promote_speaker"
      below={
        <AppImage
          source={NetworkAPI.getFilePath(speaker.profileimage, 70)}
          resizeMode="cover"
          showPlaceholder={false}
          noRetry
          style={[CommonStyles.absolute, template.pic]}
        />
      }
    >
      <EventLogo style={template.logo} />
      <PromotionText {...text} element="title" text={title} fontType="bold" fitLines={5} />
      <PromotionText {...text} element="name" text={fullNameOf(speaker)} fontType="bold" fitLines={1} />
      <PromotionText
        {...text}
        element="company"
        text={[speaker.position, speaker.company]
          .map(part => Common.parseCurrentLanguageContent(part))
          .filter(Boolean)
          .join('\n')}
        numberOfLines={3}
      />
      <PromotionRow {...text} element="date" text={read(starttime, 'll')} label={named(kDateText)} />
      <PromotionRow
        {...text}
        element="time"
        text={`${read(starttime, 'LT')} - ${read(endtime, 'LT')}`}
        label={named(kTimeText)}
      />
    </PromotionCard>
  );
}
