/*
 * Draws one button that either toggles an application or opens a link, depending on the kind of
 * job. `useCommunity` gives the user's own reaction to the post, which decides label and colours,
 * and the action that changes it.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommunityPostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {useCommunity} from '../useCommunity';

/** The button to apply for a job. An application in the app is a plain like of the post. */
export function JobApplication({post}: {post: CommunityPostRecord}) {
  const {likeIcon, actionLike} = useCommunity(post.communitypostid);
  // Only a 'lead' job collects its applicants in the app, and the same mark decides in
  // `JobApplicants` whether they can be exported. Other jobs, also those without an extra row,
  // open the link of the post.
  const isInApp = post.communitypost_extra_by_communitypostidfk?.etype === 'lead';
  const {kRevokeApplication, kApplyForJob} = LanguageText.dynamic;
  return (
    <SKButton
      text={likeIcon ? kRevokeApplication : kApplyForJob}
      onPress={() => (isInApp ? actionLike() : void NavigationUtil.openURL(post.linkurl))}
      txtStyle={likeIcon && TextColor(SKColors.whiteNoChange)}
      style={[
        CommonStyles.marginHorizontal12,
        CommonStyles.marginVertical12,
        likeIcon && BackgroundColor(SKColors.green300),
      ]}
    />
  );
}
