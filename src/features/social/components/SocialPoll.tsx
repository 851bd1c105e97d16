/*
 * Draws up to four options as radio buttons, each with its share of the votes and their number.
 * The results come with the post, while the user's own vote and the action to cast one come from
 * useSocial. A touch on an option votes, and a touch on the number below it opens the voters for
 * those who may see them. A closing time still ahead is shown at the end.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type SocialPostRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {showLikeList} from '../showLikeList';
import {useSocial} from '../useSocial';

/** The options of a feed post that is a poll, with their results. */
export function SocialPoll({post}: {post: SocialPostRecord}) {
  const {pollObj, actionPollVote} = useSocial(post.socialfeedid);
  const {option1, option2, option3, option4, validtill} = post;
  const votes = post.socialfeedpollresult_by_socialfeedidfk ?? [];
  const {userId, userIsAdmin} = NetworkAPI.userAccess;
  // Voters are shown to admins and to whoever posted the poll; for others a touch on the number
  // does nothing.
  const maySeeVoters = userIsAdmin || post.postedbyid === userId;
  const {kVoteText, kVotes, kVoteOpenTill} = LanguageText.dynamic;

  return (
    <View style={styles.block}>
      {[option1, option2, option3, option4].map((option, place) => {
        // An option left blank is skipped, but the others keep their place, which is also their
        // key.
        if (!option || !Common.isHavingContent(option)) return null;
        // A vote names its option by the text, not by its place.
        const voters = votes.filter(({choice}) => choice === option);
        const count = voters.length;
        const press = (chosen?: string) => {
          // The number of votes below the option gives no text.
          if (chosen === undefined) return maySeeVoters && showLikeList({data: voters, hideIcon: true});
          // Once the user has a vote, further touches on the options are ignored.
          return !pollObj && actionPollVote(option);
        };
        // 3 of 12 votes fill 25 percent of the bar. Without votes the divisor is 1, so the share
        // is 0 rather than NaN.
        return (
          <AppCheckbox
            key={place}
            text={option}
            isRadioButton
            selected={pollObj?.choice === option}
            hasAnswered={count > 0}
            barPercent={(count * 100) / (votes.length || 1)}
            subtitle={count > 0 ? `${count} ${count === 1 ? kVoteText : kVotes}` : undefined}
            onPress={press}
          />
        );
      })}
      {Common.isDateInFuture(validtill) && (
        <SKTextLabel
          text={fillText(kVoteOpenTill, {DATETIME: Common.toLocalDateTime(validtill, 'lll')})}
          fontSize={SKFontSize.size12}
          color={SKColors.grey500}
          style={[CommonStyles.alignSelfStart, styles.end, BackgroundColor(SKColors.grey50)]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m8},
  end: {paddingHorizontal: SKMargin.m8, paddingVertical: SKMargin.m4, borderRadius: 4, marginVertical: SKMargin.m4},
});
