import {type ReactElement, useCallback, useEffect, useMemo, useRef} from 'react';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor} from '@/core/theme/SKColors';
import {selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {type ContentTarget} from '@/state/appNetworking/appNetworkingSlice';
import {commentsOf, CONTENT_KINDS, type Row} from '@/state/appNetworking/contentKinds';
import {useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList, type RecyclingListRef} from '@/ui/lists/RecyclingList';
import {type ReplyTarget} from '../commentRow';
import {PostComment} from './PostComment';
import {PostCommentBox, type PostCommentBoxRef} from './PostCommentBox';

type CommentThreadProps = Omit<ContentTarget, 'commentid'> & {
  /** Stands above the comments and scrolls with them. */
  header?: ReactElement;
  /** The comment that the user came to answer. */
  replyTo?: ReplyTarget;
  /** The user came to write: the box has the focus, and the last comments are in view. */
  isCommenting?: boolean;
  /** The comments lie in a sheet over their post. They begin with the last ones. */
  inSheet?: boolean;
  /** Shows the comments alone. */
  hideBox?: boolean;
  /** Stands at the lower edge, also without the box. */
  belowBox?: ReactElement;
  /** Offers the actions also for comments that nobody signed. */
  canModerate?: boolean;
  /** Says that there are none. Below a post that is not needed. */
  showEmpty?: boolean;
  /** After a new comment; `isReply` when it answers another. */
  onSent?: (isReply: boolean) => void;
  onRefresh?: () => void;
};

/** All comments of a post, photo or question, with the box that adds to them. Its parent keeps it above the keyboard. */
export function CommentThread({
  type,
  postid,
  header,
  replyTo,
  isCommenting = false,
  inSheet = false,
  hideBox = false,
  belowBox,
  canModerate,
  showEmpty = false,
  onSent,
  onRefresh,
}: CommentThreadProps) {
  const list = useRef<RecyclingListRef<number>>(null);
  const box = useRef<PostCommentBoxRef>(null);
  const comments = useAppSelector(state => commentsOf(type, selPost(state, {type, id: postid})));
  const ids = useMemo(
    () => comments.map(comment => (comment as Row)[CONTENT_KINDS[type].commentId] as number),
    [comments, type],
  );
  const scrollToEnd = () => void list.current?.scrollToEnd({animated: true});
  const answer = useCallback((target: ReplyTarget) => box.current?.answer(target), []);
  useEffect(() => {
    if (replyTo) answer(replyTo);
  }, [answer, replyTo]);

  return (
    <>
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          ref={list}
          data={ids}
          keyExtractor={String}
          renderItem={({item}) => (
            <View style={CommonStyles.narrow}>
              <PostComment
                type={type}
                postid={postid}
                commentid={item}
                canModerate={canModerate}
                inSheet={inSheet}
                actionReply={answer}
              />
            </View>
          )}
          ListHeaderComponent={header}
          ListEmptyComponent={
            showEmpty
              ? ListEmptyComponent({
                  image: images.blankContents.noMessages,
                  title: LanguageText.dynamic.kNoCommentTitle,
                })
              : undefined
          }
          showsVerticalScrollIndicator={false}
          refreshControl={onRefresh && <AppRefreshControl onRefresh={onRefresh} />}
          onLayout={isCommenting || inSheet ? scrollToEnd : undefined}
        />
      </View>
      {(!hideBox || belowBox) && (
        <SafeAreaView edges={['bottom']} style={BackgroundColor()}>
          {!hideBox && (
            <View style={[CommonStyles.narrow, CommonStyles.padding8]}>
              <PostCommentBox
                ref={box}
                type={type}
                id={postid}
                autoFocus={isCommenting}
                onSuccess={({parentid}) => {
                  onSent?.(!!parentid);
                  scrollToEnd();
                }}
              />
            </View>
          )}
          {belowBox}
        </SafeAreaView>
      )}
    </>
  );
}
