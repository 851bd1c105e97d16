/*
 * Draws the head of a company's page from the stored record of an exhibitor or a sponsor: banner,
 * logo, name, booth or category, and the ways to get in touch. The type decides which fields of
 * details are read, since the two records name their logo, email and id differently. A given
 * interactiveMap adds a link to the floor plan and makes an exhibitor's booth pressable too. With
 * hideInteraction the shadow goes as well, and the banner gets round corners. Where a press on the
 * map leads is left to the caller.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type InteractiveMapRecord} from '@/core/records/contentRecords';
import {type RowOf} from '@/core/storage/schema';
import {type ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {type SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {selInteractiveMapById} from '@/state/appOther/appOtherSelectors';
import {store} from '@/state/store';
import {openMedia} from '@/ui/media/openMedia';
import {BoothActions} from './BoothActions';
import {SponsorTag} from './SponsorTag';

type ExhibitorHeaderProps = (
  {type: 'exhibitor'; details: RowOf<typeof ExhibitorModel>} | {type: 'sponsor'; details: RowOf<typeof SponsorModel>}
) & {
  /** Booth staff who take part in networking. */
  associatedUsers?: readonly AttendeeRecord[];
  /** Where the booth stands on a floor plan. */
  interactiveMap?: {interactivemapid: number};
  /** Leaves out the ways to get in touch. */
  hideInteraction?: boolean;
  /**
   * Runs after the first layout and again whenever the layout changes, so the receiver must cope
   * with repeated calls.
   */
  onLayoutHeight?: (height: number) => void;
  /**
   * The map is undefined when the lookup by id finds none, and the receiver has to handle that.
   */
  onPressMap?: (map: InteractiveMapRecord | undefined) => void;
};

/** The head of an exhibitor's or a sponsor's page. */
export function ExhibitorHeader(props: ExhibitorHeaderProps) {
  // Taking type and details out in one declaration lets TypeScript narrow details by a check of
  // type. Split into two declarations, the reads of booth, sponsorid and the like below would no
  // longer compile.
  const {type, details, associatedUsers = [], interactiveMap, hideInteraction = false} = props;
  const {onLayoutHeight, onPressMap} = props;
  const {name, bannerimage, promovideo} = details;
  const logo = type === 'exhibitor' ? details.profileimage : details.logoimgpath;
  // Decides on the link to the map, and on whether the booth is a button with a chevron or, to
  // screen readers, plain text.
  const hasMap = Boolean(interactiveMap);
  const {kPromoVideo, kBoothText, kViewOnMap} = LanguageText.dynamic;

  // The store is read at the moment of the press, so the header does not render again when maps
  // change. Both places that use it require hasMap; without a map the id would be NaN.
  const showMap = () =>
    onPressMap?.(selInteractiveMapById(store.getState(), {id: Number(interactiveMap?.interactivemapid)}));

  // Banner and video are tested with a ternary because && would pass an empty text on to a View,
  // and React Native allows text only inside a Text. The video button is placed over the banner
  // and therefore sits in the same View.
  return (
    <View
      onLayout={({nativeEvent}) => onLayoutHeight?.(nativeEvent.layout.height)}
      style={[!hideInteraction && CommonStyles.shadow, type === 'sponsor' && styles.roundedFoot, BackgroundColor()]}
    >
      {bannerimage ? (
        <View>
          <AppImage
            source={NetworkAPI.getFilePath(bannerimage, 70)}
            resizeMode={APP_CONFIGS.isAndroid ? 'contain' : 'cover'}
            style={[styles.banner, hideInteraction && CommonStyles.borderRadiusStandard]}
          />
          {promovideo ? (
            <SKButton
              type="secondary"
              text={kPromoVideo}
              icon={SKIconType.playCircle}
              fontSize={SKFontSize.size12}
              onPress={() => openMedia([promovideo])}
              style={styles.video}
            />
          ) : null}
        </View>
      ) : null}
      <View style={[CommonStyles.flexRow, styles.identity]}>
        <AppImage
          source={NetworkAPI.getImagePath(logo)}
          resizeMode="cover"
          style={[styles.logo, Boolean(bannerimage) && styles.raised, BackgroundColor(), BorderColor(SKColors.grey200)]}
        />
        <View style={[CommonStyles.flexOne, styles.texts]}>
          <SKTextLabel
            text={name}
            shouldParse
            fontType="medium"
            fontSize={SKFontSize.size18}
            accessibilityRole="header"
          />
          <View style={[CommonStyles.row, styles.place]}>
            {type === 'exhibitor' && Common.isHavingContent(details.booth) && (
              <SKButton
                type="secondary"
                text={`${kBoothText} ${Common.parseCurrentLanguageContent(details.booth)}`}
                icon={hasMap ? SKIconType.chevronRight : undefined}
                iconPosition="suffix"
                iconSize={SKFontSize.size10}
                fontSize={SKFontSize.size12}
                accessibilityRole={hasMap ? 'button' : 'text'}
                hitSlop={SKMargin.m8}
                onPress={hasMap ? showMap : undefined}
                style={styles.booth}
              />
            )}
            {type === 'sponsor' && Common.isHavingContent(details.category_details) && (
              <SponsorTag category_details={details.category_details} />
            )}
            {hasMap && (
              <SKButton
                type="text"
                text={kViewOnMap}
                fontType="bold"
                fontSize={SKFontSize.size12}
                hitSlop={SKMargin.m8}
                onPress={showMap}
                style={styles.map}
              />
            )}
          </View>
        </View>
      </View>
      {!hideInteraction && (
        <BoothActions
          type={type}
          id={type === 'exhibitor' ? details.exhibitorid : details.sponsorid}
          name={name}
          email={type === 'exhibitor' ? details.email : details.sponsoremail}
          staff={associatedUsers}
        />
      )}
    </View>
  );
}

/**
 * How far the logo reaches up into the banner. Off a tablet, 16 of its 80 points lie on the banner
 * and 64 below it.
 */
const RAISED = device.isTablet ? 32 : 16;

/**
 * Order counts where these are combined, as the later style wins: raised comes after logo and so
 * replaces its top margin, but only when there is a banner to overlap. The banner's height follows
 * from its width, for example 250 for a width of 385.
 */
const styles = StyleSheet.create({
  banner: {aspectRatio: 1.54},
  roundedFoot: {borderBottomStartRadius: 16, borderBottomEndRadius: 16},
  video: {position: 'absolute', top: SKMargin.m12, end: SKMargin.m12, height: 36, paddingHorizontal: SKMargin.m12},
  identity: {gap: SKMargin.m12, paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m12},
  logo: {width: 80, height: 80, marginTop: SKMargin.m12, borderWidth: 1, borderRadius: 8},
  raised: {marginTop: -RAISED},
  texts: {paddingTop: SKMargin.m12, gap: SKMargin.m4},
  place: {minHeight: 32, flexWrap: 'wrap', columnGap: SKMargin.m12},
  // A company can have several booths.
  booth: {height: 'auto', minHeight: 28, maxWidth: '100%', paddingVertical: 2, paddingHorizontal: SKMargin.m8},
  map: {height: 32},
});
