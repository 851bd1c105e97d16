/*
 * Shows a sheet with a grid of open communities that the user can follow. The records come from
 * the store, and are filtered and sorted again on each render. A press of a cell's button hands
 * its record to toggleFollow, and followid in that record decides how the button looks. The cells
 * keep no state of their own, so a button changes when the store brings a changed record.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type CommunityRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {headline, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {useAppSelector} from '@/state/hooks';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {Sheet} from '@/ui/popups/Sheet';
import {toggleFollow} from '../communityEntry';
import {activityOf} from '../communityTexts';
import {NewBadge} from './NewBadge';

/**
 * Height of the window that the sheet leaves free: in a window 800 high, the sheet is 700 high.
 */
const ROOM_ABOVE = 100;

/** The open communities with the most posts first; those without any only while there are no others. */
function suggestedCommunities(communities: readonly CommunityRecord[]): CommunityRecord[] {
  // The filter makes a new array, so the sort in place never touches the store's own one. Sorting
  // communities directly would change the state behind the store's back. Communities with equal
  // counts keep the order of the store.
  const open = communities.filter(({isprivate}) => !isprivate).sort((a, b) => b.postcount - a.postcount);
  const lively = open.filter(({postcount}) => postcount > 0);
  // Counts of 0, 5 and 2 give the communities with 5 and 2, while counts of 0 and 0 give both. A
  // young event thus still has something to offer. Without an open community the result is empty.
  return lively.length ? lively : open;
}

/** Offers communities to follow, once in each stay in an event. */
export function CommunitySuggestion() {
  const {height} = useWindowDimensions();
  const communities = useAppSelector(state => state.appNetworking.communities);
  return (
    <Sheet style={[CommonStyles.paddingAverage, {height: height - ROOM_ABOVE}]}>
      <SKTextLabel
        text={LanguageText.dynamic.kInterestingTopics}
        fontType="medium"
        fontSize={SKFontSize.size24}
        accessibilityRole="header"
        style={[styles.title, headline(SKFontSize.size24)]}
      />
      <RecyclingList
        data={suggestedCommunities(communities)}
        numColumns={device.isTablet ? 3 : 2}
        keyExtractor={({communitycategoryid}) => `${communitycategoryid}`}
        renderItem={({item}) => <Suggestion community={item} />}
        showsVerticalScrollIndicator={false}
      />
    </Sheet>
  );
}

/**
 * A followid of null, undefined or 0 counts as not followed. The button then has a plus and takes
 * the theme colour for its text, icon and border; otherwise it has a tick and keeps the primary
 * look.
 */
function Suggestion({community}: {community: CommunityRecord}) {
  const {categoryicon, categoryname, description, followid} = community;
  // The badge below depends on count > 0 and not on count alone: a bare 0 would become a child of
  // the View, and React Native refuses to draw a number outside a text.
  const {count, noun} = activityOf(community);
  const {kFollowing, kFollow} = LanguageText.dynamic;
  return (
    <View
      style={[
        CommonStyles.alignCenter,
        CommonStyles.borderWidth1,
        CommonStyles.borderRadiusStandard,
        styles.cell,
        BorderColor(SKColors.grey100),
      ]}
    >
      <CustomIconImage source={categoryicon} icon={SKIconType.group} size={64} style={styles.icon} />
      <SKTextLabel text={categoryname} shouldParse fontType="medium" textAlign="center" />
      <SKTextLabel
        text={description}
        shouldParse
        fontSize={SKFontSize.size12}
        color={SKColors.grey500}
        textAlign="center"
        style={styles.description}
      />
      {count > 0 && <NewBadge icon={SKIconType.doc} text={phrase('kNewOfKind', {COUNT: count, NOUN: noun})} />}
      <SKButton
        type={followid ? 'primary' : 'secondary'}
        text={followid ? kFollowing : kFollow}
        icon={followid ? SKIconType.tick : SKIconType.plus}
        iconPosition="suffix"
        iconSize={SKFontSize.size12}
        fontSize={SKFontSize.size14}
        txtStyle={!followid && TextColor(SKColors.theme)}
        iconStyle={!followid && TextColor(SKColors.theme)}
        onPress={() => void toggleFollow(community)}
        style={[CommonStyles.alignSelfStretch, styles.button, !followid && BorderColor(SKColors.theme)]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: {margin: SKMargin.m8, marginBottom: SKMargin.m16},
  cell: {flexGrow: 1, margin: 6, paddingTop: SKMargin.m24, paddingHorizontal: SKMargin.m8, gap: SKMargin.m8},
  icon: {borderRadius: 8},
  description: {flexGrow: 1, minHeight: 34},
  button: {height: 40, marginBottom: SKMargin.m8, paddingHorizontal: SKMargin.m8},
});
