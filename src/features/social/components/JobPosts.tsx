/*
 * Shows a job offer under the name of an exhibitor, a sponsor or the person who posted it. The
 * extra row of the post gives the place, the hours and the ids of the companies, whose records are
 * then read live from storage. One order of preference decides both the name on top and the
 * profile that a press opens, so the two must change together. Expanded, the facts stand in two
 * captioned columns; in a list they shrink to a line of hints.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {openHashtag} from '../openHashtag';
import {CommunityPostAuthor, type PostBodyProps} from './CommunityPostAuthor';
import {DetailsHint} from './DetailsHint';
import {PostDescText} from './PostDescText';
import {PostFact} from './PostFact';

/** A job offer, which a company of the event can stand behind. */
export function JobPosts({post, isExpanded}: PostBodyProps) {
  const {communitypostid: postid, postedby, title, description} = post;
  // Without an extra row all four are undefined, and the offer is shown as one by its author, with
  // no place.
  const {text1: place, text2: hours, exhibitoridfk, sponsorid} = post.communitypost_extra_by_communitypostidfk ?? {};
  // Hooks have to run on every render, so a missing id is looked up as 0 instead of skipping the
  // call. The same goes for the sponsor.
  const exhibitor = Common.isRealmObjHasActive(useLiveRow(ExhibitorModel, exhibitoridfk ?? 0));
  const sponsor = Common.isRealmObjHasActive(useLiveRow(SponsorModel, sponsorid ?? 0));
  // The exhibitor wins when a post names both. With neither, `company` is left without a value.
  const company = exhibitor
    ? {name: Common.parseCurrentLanguageContent(exhibitor.name), image: exhibitor.profileimage ?? undefined}
    : sponsor && {name: Common.parseCurrentLanguageContent(sponsor.name), image: sponsor.logoimgpath ?? undefined};
  // Follows the order of `company`: exhibitor, then sponsor, then the user who posted. A company
  // that did not pass the check above is passed over here too.
  const openPoster = () => {
    if (exhibitor) Events.trigger(EventNames.OpenExhibitorProfile, exhibitor.exhibitorid);
    else if (sponsor) NavigationUtil.pushOrNavigate('SponsorDetails', {id: sponsor.sponsorid}, 'id');
    else Events.trigger(EventNames.OpenUserProfile, {userid: postedby});
  };
  const {kJobPartTime, kJobFullTime, kJobType, kLocation} = LanguageText.dynamic;
  // Every value but 'PT' reads as full time, a missing one included.
  const type = hours === 'PT' ? kJobPartTime : kJobFullTime;

  return (
    <>
      <CommunityPostAuthor post={post} isExpanded={isExpanded} company={company} openProfile={openPoster} />
      <PostDescText
        title={title}
        desc={description}
        parseMentions
        limitDesc={!isExpanded}
        onCustomActions={hashtag => openHashtag('community', postid, hashtag)}
      />
      {isExpanded ? (
        <View style={[CommonStyles.flexRow, styles.facts]}>
          <PostFact icon={SKIconType.briefcase} caption={kJobType} value={type} style={CommonStyles.flexOne} />
          <PostFact icon={SKIconType.location} caption={kLocation} value={place} style={CommonStyles.flexOne} />
        </View>
      ) : (
        <>
          <View style={[CommonStyles.vwSeparator, CommonStyles.marginTopStandard, BackgroundColor(SKColors.grey100)]} />
          <View style={[CommonStyles.row, styles.foot]}>
            <Hint icon={SKIconType.location} text={place} />
            <Hint icon={SKIconType.briefcase} text={type} />
            <DetailsHint />
          </View>
        </>
      )}
    </>
  );
}

/**
 * One icon with a word in the foot of a job in a list. Without a text the icon goes as well, so a
 * job with no place shows only its type.
 */
function Hint({icon, text}: {icon: SKIconType; text: string | undefined}) {
  if (!text) return null;
  return (
    <View style={[CommonStyles.row, styles.hint]}>
      <SKIcon icon={icon} size={SKFontSize.size14} color={SKColors.grey500} />
      <SKTextLabel
        text={text}
        shouldParse
        fontSize={SKFontSize.size14}
        color={SKColors.grey500}
        numberOfLines={1}
        style={styles.word}
      />
    </View>
  );
}

/**
 * `hint` and `word` both shrink, so that a long place is cut to its one line instead of claiming
 * the whole foot.
 */
const styles = StyleSheet.create({
  facts: {paddingVertical: SKMargin.m24, paddingHorizontal: SKMargin.m16, gap: SKMargin.m12},
  foot: {minHeight: 48, paddingHorizontal: SKMargin.m16, gap: SKMargin.m16},
  hint: {gap: SKMargin.m4, flexShrink: 1},
  word: {flexShrink: 1},
});
