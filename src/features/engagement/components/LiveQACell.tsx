import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {type ReplyTarget} from '@/features/social/commentRow';
import {PostComment} from '@/features/social/components/PostComment';
import {PostCommentLike} from '@/features/social/components/PostCommentLike';
import {PostDescText} from '@/features/social/components/PostDescText';
import {PostUserTitle} from '@/features/social/components/PostUserTitle';
import {showMoreActions} from '@/features/social/postMoreActions';
import {selIsReported} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {useLiveQA} from '../useLiveQA';

type LiveQACellProps = {
  id: number;
  /** The user moderates the session. */
  isAdmin: boolean;
  /** The whole question, above the list of its replies. */
  isExpanded?: boolean;
};

const FIRST_REPLIES = 2;

/** A question that somebody has asked in a session. */
export const LiveQACell = memo(function LiveQACell({id, isAdmin, isExpanded = false}: LiveQACellProps) {
  const {question, important, published, setImportant, setPublished, deletePost} = useLiveQA(id);
  const isReported = useAppSelector(state => selIsReported(state, {type: 'liveqna_post', id}));
  if (!question || isReported) return null;

  const {sessionid, questionedby, nickname, createdon} = question;
  const replies = question.live_qa_reply_by_qaid ?? [];
  const open = (replyTo?: ReplyTarget, isCommenting = !!replyTo) => {
    if (!isExpanded) NavigationUtil.navigate('LiveQnADetails', {id, sessionid, replyTo, isCommenting});
  };
  const target = {type: 'liveqna', postid: id} as const;
  const {kDeleteText, kApproveText} = LanguageText.dynamic;

  const content = (
    <>
      <PostUserTitle
        appuserid={questionedby ?? 0}
        profileInfo={!questionedby && nickname ? {name: nickname} : undefined}
        isAnonymous={!questionedby && !nickname}
        updatedon={createdon}
        isExpanded={isExpanded}
        secondRightIcon={isAdmin ? (important ? SKIconType.pinFill : SKIconType.pin) : undefined}
        rightIcon={SKIconType.dotsVertical}
        onPress={which => (which === 'right' ? showMoreActions(target) : setImportant(!important))}
      />
      <PostDescText desc={question.question} limitDesc={!isExpanded} style={styles.text} />
      {published ? (
        <PostCommentLike {...target} actionComment={() => open(undefined, true)} actionCommentList={() => open()} />
      ) : (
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
      {!isExpanded &&
        replies
          .slice(0, FIRST_REPLIES)
          .map(({replyid = 0}) => (
            <PostComment key={replyid} {...target} commentid={replyid} canModerate={isAdmin} actionReply={open} />
          ))}
    </>
  );
  const frame = [CommonStyles.noFlex, CommonStyles.narrow, BackgroundColor()];
  if (isExpanded) return <View style={[CommonStyles.vwPostExpanded, frame]}>{content}</View>;
  return (
    <CustomButton onPress={() => open()} style={[CommonStyles.vwPost, frame]}>
      {content}
    </CustomButton>
  );
});

const styles = StyleSheet.create({
  text: {paddingTop: 0, paddingBottom: SKMargin.m12},
  buttons: {gap: SKMargin.m12, paddingHorizontal: SKMargin.m16, paddingBottom: SKMargin.m16},
});
