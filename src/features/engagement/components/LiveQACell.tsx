/*
 * Draws one question of a session as a post card, given no more than its id. The question, its
 * pinned and published state and the actions on them come from useLiveQA, so the cell holds no
 * state of its own. A published question has the usual foot of a post; an unpublished one has
 * buttons to delete or approve it instead.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {PostCard} from '@/features/social/components/PostCard';
import {PostDescText} from '@/features/social/components/PostDescText';
import {PostUserTitle} from '@/features/social/components/PostUserTitle';
import {showMoreActions} from '@/features/social/postMoreActions';
import {useLiveQA} from '../useLiveQA';

type LiveQACellProps = {
  id: number;
  /** The user moderates the session. */
  isAdmin: boolean;
  /** The whole question, above the list of its replies. */
  isExpanded?: boolean;
};

/**
 * A card gets the first two replies in the order held: of five, the first two. The slice is a
 * copy, so the question's own array stays whole.
 */
const FIRST_REPLIES = 2;

/** A question that somebody has asked in a session. */
export const LiveQACell = memo(function LiveQACell({id, isAdmin, isExpanded = false}: LiveQACellProps) {
  // Draw from `published` and `important` as the hook gives them: an approval shows in `published`
  // before the server has answered, and goes back if it is refused.
  const {question, important, published, setImportant, setPublished, deletePost} = useLiveQA(id);
  // An id without a question draws nothing. The check has to follow the hook, since hooks must run
  // in the same order at each render.
  if (!question) return null;

  // These decide who is named: with `questionedby` 7 the card goes by that user id, without it by
  // `nickname`, and with neither the question is anonymous. An id of 0 counts as none.
  const {sessionid, questionedby, nickname, createdon} = question;
  const {kDeleteText, kApproveText} = LanguageText.dynamic;
  // The title has two icons that share one handler: 'right' is the dots, which open further
  // actions, and any other value flips the pin. The pin is given to moderators only, filled while
  // the question is important.
  return (
    <PostCard
      type="liveqna"
      postid={id}
      isExpanded={isExpanded}
      open={params => NavigationUtil.navigate('LiveQnADetails', {id, sessionid, ...params})}
      hideFoot={!published}
      comments={question.live_qa_reply_by_qaid?.slice(0, FIRST_REPLIES)}
      canModerate={isAdmin}
    >
      <PostUserTitle
        appuserid={questionedby ?? 0}
        profileInfo={!questionedby && nickname ? {name: nickname} : undefined}
        isAnonymous={!questionedby && !nickname}
        updatedon={createdon}
        isExpanded={isExpanded}
        secondRightIcon={isAdmin ? (important ? SKIconType.pinFill : SKIconType.pin) : undefined}
        rightIcon={SKIconType.dotsVertical}
        onPress={which =>
          which === 'right' ? showMoreActions({type: 'liveqna', postid: id}) : setImportant(!important)
        }
      />
      <PostDescText desc={question.question} limitDesc={!isExpanded} style={CommonStyles.paddingBottom12} />
      {!published && (
        <View style={[CommonStyles.flexRow, styles.buttons]}>
          <SKButton
            type="secondary"
            text={kDeleteText}
            txtStyle={TextColor(SKColors.red100)}
            onPress={deletePost}
            style={CommonStyles.flexOne}
          />
          <SKButton
            type="secondary"
            text={kApproveText}
            txtStyle={TextColor(SKColors.green300)}
            onPress={setPublished}
            style={[CommonStyles.flexOne, BackgroundColor(SKColors.green300, 0.15)]}
          />
        </View>
      )}
    </PostCard>
  );
});

const styles = StyleSheet.create({
  buttons: {gap: SKMargin.m12, paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m16},
});
