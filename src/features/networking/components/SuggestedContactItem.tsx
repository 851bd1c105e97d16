/*
 * Draws one suggested person either as a grid cell or as a list row. The pieces that both forms
 * share, such as the tags, the mutual interests and the hide button, are built first and then
 * placed by the form in use. A press on the card or on its greeting or message button triggers the
 * same event, which asks for the profile to be opened. Hiding is left to the parent through
 * onHide.
 */
import {StyleSheet, View} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type SuggestedContactRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {memo} from '@/core/theme/memo';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserInterests} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {TagsView} from '@/ui/pickers/TagsView';

type SuggestedContactItemProps = {
  item: SuggestedContactRecord;
  type: 'grid' | 'list';
  /**
   * A dismissed person can still be drawn: the card turns paler and loses its hide button, but it
   * still opens the profile.
   */
  isDismissed: boolean;
  /**
   * Takes the id, so that one function can serve all cards. SuggestedContacts keeps it stable with
   * useCallback; a new function on each render would give this memo component a changed prop every
   * time.
   */
  onHide: (appuserid: number) => void;
};

/** Somebody whom the user might want to meet, with what the two have in common. */
export const SuggestedContactItem = memo(function SuggestedContactItem(props: SuggestedContactItemProps) {
  const {item, type, isDismissed, onHide} = props;
  // Records may lack the two numbers. With 0 in their place, the tests for more than 0 below leave
  // out the label, so "undefined%" is never printed.
  const {
    appuserid,
    username,
    user_interests,
    mutual_interests_count: mutual = 0,
    matchpercentage: percentage = 0,
  } = item;
  const interests = useAppSelector(state => selUserInterests(state, {interests: user_interests}));
  const {kMutualInterests, kSayHiText, match, kMessage} = LanguageText.dynamic;
  // Only the id travels with the event, so this card needs no knowledge of navigation.
  const open = () => Events.trigger(EventNames.OpenUserProfile, {userid: appuserid});
  const isGrid = type === 'grid';

  const small = {fontSize: SKFontSize.size12, color: SKColors.grey400};
  // False when nothing is shared, and the list row relies on that: its whole line, percentage
  // included, hangs on this value. With 0 mutual interests and a match of 40, the grid still shows
  // 40% in its badge, while the row shows neither.
  const common = mutual > 0 && (
    <View style={[CommonStyles.row, styles.common]}>
      <SKIcon icon={SKIconType.link} size={SKFontSize.size12} color={SKColors.grey400} />
      <SKTextLabel {...small} text={`${mutual} ${kMutualInterests}`} />
    </View>
  );
  // Cells centre up to three tags, rows take two. With no interests the value is false, and React
  // draws nothing for it.
  const tags = interests.length > 0 && (
    <TagsView arrTags={interests} limit={isGrid ? 3 : 2} type="fill" isCentred={isGrid} fontSize={SKFontSize.size12} />
  );
  // Placed last in both forms. In the grid it is taken out of the flow and pinned to a corner, so
  // it uses no room in the column; in a row it is an ordinary item at the end.
  const hide = !isDismissed && (
    <SKButton
      type="text"
      icon={SKIconType.crossCircleFill}
      iconSize={SKFontSize.size20}
      iconStyle={TextColor(SKColors.grey300)}
      accessibilityLabel={phrase('kHidePerson', {NAME: username})}
      onPress={() => onHide(appuserid)}
      style={isGrid ? [CommonStyles.absolute, styles.corner] : styles.button}
    />
  );
  // When the person isn't dismissed, the last entry is false, which React Native skips in a style
  // list.
  const card = [CommonStyles.borderRadiusStandard, BackgroundColor(), isDismissed && styles.dismissed];

  if (isGrid) {
    // Picture, name and job title lie inside the pressable cell, the first two with their own
    // press disabled. The greeting button has an automatic top margin, which pushes it to the
    // bottom of a cell that is taller than its content.
    return (
      <CustomButton onPress={open} style={[card, CommonStyles.alignCenter, styles.cell]}>
        <ProfileImage appuserid={appuserid} disabled showRing size={ImageSize(60)} radius={ImageSize(30)} />
        <ProfileName appuserid={appuserid} disabled numberOfLines={2} textAlign="center" />
        <ProfileJobtitle appuserid={appuserid} numberOfLines={2} textAlign="center" style={null} />
        {tags}
        {common}
        <SKButton
          type="secondary"
          text={kSayHiText}
          fontSize={SKFontSize.size12}
          onPress={open}
          style={[CommonStyles.marginTopAuto, styles.hi]}
        />
        {percentage > 0 && (
          <View style={[CommonStyles.absolute, CommonStyles.alignCenter, styles.match]}>
            <View style={CommonStyles.flexCenter}>
              <AppImage source={images.suggested.badge} isAsset style={styles.badge} />
              <SKTextLabel
                text={`${percentage}%`}
                fontType="bold"
                fontSize={8}
                color={SKColors.whiteNoChange}
                style={CommonStyles.absolute}
              />
            </View>
            <SKTextLabel text={match} fontSize={SKFontSize.size10} color={SKColors.grey400} />
          </View>
        )}
        {hide}
      </CustomButton>
    );
  }
  // The text column takes the width that the picture and buttons leave. The message button has
  // only an icon, so its accessibilityLabel is what a screen reader can say.
  return (
    <CustomButton onPress={open} style={[card, CommonStyles.row, styles.row]}>
      <ProfileImage appuserid={appuserid} disabled showRing size={ImageSize(48)} radius={ImageSize(24)} />
      <View style={[CommonStyles.flexOne, styles.texts]}>
        <ProfileName appuserid={appuserid} disabled numberOfLines={2} />
        <ProfileJobtitle appuserid={appuserid} numberOfLines={2} style={null} />
        {tags}
        {common && (
          <View style={[CommonStyles.row, styles.line]}>
            {common}
            {percentage > 0 && (
              <View style={[CommonStyles.row, styles.common]}>
                <AppImage source={images.suggested.percentage} isAsset style={styles.tick} />
                <SKTextLabel {...small} text={`${percentage}% ${match}`} />
              </View>
            )}
          </View>
        )}
      </View>
      <SKButton
        type="text"
        icon={SKIconType.message}
        iconSize={SKFontSize.size20}
        accessibilityLabel={kMessage}
        onPress={open}
        style={styles.button}
      />
      {hide}
    </CustomButton>
  );
});

const {m4, m8, m12} = SKMargin;
/**
 * The match badge is pinned to the start and the hide button to the end, so the two stay at
 * opposite sides in either reading direction. Cells share a minimum height and can grow with their
 * content.
 */
const styles = StyleSheet.create({
  cell: {flexGrow: 1, minHeight: ImageSize(250), margin: m4, padding: m12, paddingTop: m12, gap: m4},
  row: {marginHorizontal: m8, marginBottom: m8, padding: m12, gap: m4},
  texts: {gap: 2, marginStart: m8},
  line: {flexWrap: 'wrap', columnGap: m12},
  common: {gap: m4},
  hi: {height: 32, alignSelf: 'stretch', paddingHorizontal: m8},
  match: {top: m8, start: m8},
  badge: {width: 30, height: 30},
  tick: {width: 16, height: 16},
  corner: {top: 0, end: 0, height: 44, paddingHorizontal: m12},
  button: {height: 44, paddingHorizontal: m8},
  dismissed: {opacity: 0.6},
});
