/*
 * Runs what a user picks for a post or comment. showMoreActions asks selPostActions what is
 * offered, takes titles and colours from OFFERS, and hands the chosen action its target. The
 * target holds ids, so the actions look the post up in the store when they need it. Reporting and
 * deleting ask first and change the state after the back end has agreed; following, pinning and
 * poll validity report a refusal through tellFailure.
 */
import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommunityPostRecord, type SocialPostRecord} from '@/core/records/socialRecords';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {askFirst} from '@/core/ui/askFirst';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selCommunityWithId, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {addToReportedContents, removeDeletedContent, updateSocialPost} from '@/state/appNetworking/appNetworkingSlice';
import {followCommunity} from '@/state/appNetworking/appNetworkingThunks';
import {CONTENT_KINDS, isPinned} from '@/state/appNetworking/contentKinds';
import {showError} from '@/state/operations/showError';
import {patchSocialPost, pinRecord, reportRecord} from '@/state/operations/socialOperations';
import {deleteRecord} from '@/state/operations/uploads';
import {store} from '@/state/store';
import {showDatePicker} from '@/ui/dates/SKDatePicker';
import {showPicker} from '@/ui/pickers/showPicker';
import {exportVotes} from './exportVotes';
import {forgetDeleted} from './forgetDeleted';
import {editorOf, type PostAction, type PostActionTargetRecord, selPostActions} from './postActions';
import {showEditComment} from './showEditComment';
import {deletedPosts} from './usePostOfPage';

const HOUR_MS = 3_600_000;

/**
 * Reads the store at the time of the call, so an action sees the post as it is then and not as it
 * was when the sheet opened.
 */
const postOf = ({type, postid}: PostActionTargetRecord) => selPost(store.getState(), {type, id: postid});
/**
 * A social target with commentid 4 gives ‘social_comment’, and without a commentid ‘social_post’.
 */
const kindOf = ({type, commentid}: PostActionTargetRecord) => `${type}_${commentid ? 'comment' : 'post'}` as const;

/** Nothing on the screen shows that the back end refused. */
async function tellFailure(request: () => Promise<boolean>): Promise<void> {
  if (!(await request())) showError(LanguageText.dynamic.kErrorWhileUpdating);
}

/** Follows a community post, or ends that. Tells whether the back end took it. */
export async function actionFollowUnfollow(target: PostActionTargetRecord): Promise<boolean> {
  // Nothing to follow counts as success, so that no error is shown.
  if (target.type !== 'community') return true;
  // The post must be in the store, as its fields are taken without a check.
  const {communitycategoryidfk: categoryid, followid} = postOf(target) as CommunityPostRecord;
  // The dispatched thunk resolves even when it was refused; the refusal shows as an ‘error’ key on
  // the result.
  return !('error' in (await store.dispatch(followCommunity({categoryid, postid: target.postid, followid}))));
}

/**
 * A comment has its own editor and ends here. A community post needs its community as well, and
 * nothing opens while that is not in the state. Others go to the composer that editorOf names.
 */
function edit(target: PostActionTargetRecord): void {
  const {type, postid, commentid} = target;
  if (commentid) return showEditComment({type, postid, commentid});
  const post = postOf(target);
  if (type === 'community') {
    const editPost = post as CommunityPostRecord;
    const community = selCommunityWithId(editPost.communitycategoryidfk)(store.getState());
    if (community) NavigationUtil.navigate('AddCommunityPost', {community, editPost});
    return undefined;
  }
  const editor = editorOf(type, post as SocialPostRecord) as 'AddSocialPost' | 'AddPulsePost';
  return NavigationUtil.navigate(editor, {editPost: post as SocialPostRecord});
}

const ask = (title: string, primary: string, then: () => void) => askFirst({title, primary}, then);

async function report(target: PostActionTargetRecord): Promise<void> {
  const kind = kindOf(target);
  // Posts of this kind are not reported; leaving here also narrows the type for reportRecord.
  if (kind === 'session_post') return;
  const {kReportedSuccess, kErrorWhileUpdating} = LanguageText.dynamic;
  const row = await reportRecord({type: kind, typeid: target.commentid ?? target.postid});
  if (!row) return showError(kErrorWhileUpdating);
  // Comes after the answer, so an item whose report was refused stays in view.
  store.dispatch(addToReportedContents([row]));
  SKToastMsg.showToast({title: kReportedSuccess, type: 'success'});
}

/** Asks before the item is reported, which hides it from the user. */
export function showReportAction(target: PostActionTargetRecord): void {
  const {kDoYouWantReportPost, kReportCommentMsg, kReportText} = LanguageText.dynamic;
  ask(target.commentid ? kReportCommentMsg : kDoYouWantReportPost, kReportText, () => void report(target));
}

async function remove(target: PostActionTargetRecord): Promise<void> {
  const {type, postid, commentid} = target;
  const {postTable, commentTable} = CONTENT_KINDS[type];
  const table = commentid ? commentTable : postTable;
  // A kind that names no table for this item has nothing to delete.
  if (!table) return;
  // What follows needs a successful deletion; otherwise the item stays in the state and no success
  // is told.
  if (!(await deleteRecord(table, commentid ?? postid))) return;
  // This must come before the dispatch below, because forgetDeleted looks the post up in the
  // store. The key for post 12 of a community is ‘community/12’.
  if (!commentid) {
    deletedPosts.add(`${type}/${postid}`);
    forgetDeleted(type, postid);
  }
  store.dispatch(removeDeletedContent({type, for: commentid ? 'comment' : 'post', id: commentid ?? postid, postid}));
  SKToastMsg.showToast({title: LanguageText.dynamic.kDeletedSuccess, type: 'success'});
}

/** Asks before the item is deleted. */
export function showDeleteAction(target: PostActionTargetRecord): void {
  const {kDeleteConfirm, kDeleteCommentConfirm, kDeleteText} = LanguageText.dynamic;
  ask(target.commentid ? kDeleteCommentConfirm : kDeleteConfirm, kDeleteText, () => void remove(target));
}

/**
 * Serves pinning, unpinning and moving. The present state of the post goes along with the request,
 * and a shift is given just for a move.
 */
function pin({type, postid}: PostActionTargetRecord, shift?: Parameters<typeof pinRecord>[1]): void {
  const post = selPost(store.getState(), {type, id: postid}) as CommunityPostRecord | undefined;
  // For a community post, apptabid carries the id of its community.
  const pinned = {id: postid, pinned: isPinned(post), apptabid: post?.communitycategoryidfk};
  void tellFailure(() => pinRecord({type: type as 'social' | 'community', ...pinned}, shift));
}

function movePinned(target: PostActionTargetRecord): void {
  const {kModifyPinnedPosition, kMoveUp, kMoveDown, kMoveTop, kMoveBottom} = LanguageText.dynamic;
  // The ids are the shifts themselves: -1 and 1 go one place up or down, 0 and 2 go to the top or
  // bottom. As 0 is a real shift, it must not be treated like a missing one.
  showPicker<-1 | 0 | 1 | 2>({
    title: kModifyPinnedPosition,
    data: [
      {id: -1, title: kMoveUp, icon: SKIconType.moveUp},
      {id: 1, title: kMoveDown, icon: SKIconType.moveDown},
      {id: 0, title: kMoveTop, icon: SKIconType.moveTop},
      {id: 2, title: kMoveBottom, icon: SKIconType.moveBottom},
    ],
    onSelect: shift => pin(target, shift),
  });
}

function setPollValidity({postid}: PostActionTargetRecord): void {
  // Gives tellFailure its yes or no. An empty array still counts as success, but then there is no
  // row to put into the state.
  const save = async (date: Date) => {
    const validtill = Common.toMySqlDateTime(dayjs(date), true, true);
    const posts = await patchSocialPost({socialfeedid: postid, validtill});
    if (posts?.[0]) store.dispatch(updateSocialPost(posts[0]));
    return !!posts;
  };
  // The earliest end is an hour from now and is also what the picker starts with: opened at 14:10,
  // it offers 15:10.
  const minimumDate = new Date(Date.now() + HOUR_MS);
  showDatePicker({date: minimumDate, minimumDate, onConfirm: date => void tellFailure(() => save(date))});
}

/**
 * The sheet and the bell have no use for the result, so a refusal is shown here; other callers of
 * actionFollowUnfollow get the boolean.
 */
const follow = (target: PostActionTargetRecord) => void tellFailure(() => actionFollowUnfollow(target));

type Offer = {
  run: (target: PostActionTargetRecord) => void;
  /** What it is called for a post, and for a comment where that differs. */
  titles: [ofPost: TextKey, ofComment?: TextKey];
  /**
   * Without it the title keeps the picker's own colour.
   */
  color?: SKColors;
};

/**
 * The Record type demands an entry for each PostAction, so a new action does not compile until it
 * has one here. Paired actions share a function, since the direction follows from the post: its
 * followid, or whether it is pinned.
 */
const OFFERS: Record<PostAction, Offer> = {
  follow: {run: follow, titles: ['kFollowPost']},
  unfollow: {run: follow, titles: ['kUnFollowPost']},
  edit: {run: edit, titles: ['kEdit']},
  pollValidity: {run: setPollValidity, titles: ['kModifyPollValidity']},
  export: {run: ({postid}) => void exportVotes(postid, 'social'), titles: ['kExportText']},
  report: {run: showReportAction, titles: ['kReportPost', 'kReportComment'], color: SKColors.theme},
  pin: {run: target => pin(target), titles: ['kPinPost']},
  unpin: {run: target => pin(target), titles: ['kUnpinPost']},
  movePinned: {run: movePinned, titles: ['kModifyPinnedPosition']},
  delete: {run: showDeleteAction, titles: ['kDeletePost', 'kDeleteComment'], color: SKColors.red100},
};

/** The sheet behind the three dots of every post and comment. */
export function showMoreActions(target: PostActionTargetRecord): void {
  performWithNetworkingStatusCheck(() => {
    // Worked out inside the callback, so the offers match the state at the time the sheet opens.
    const data = selPostActions(store.getState(), target).map(id => {
      const {titles, color} = OFFERS[id];
      // A single title serves both: ‘kEdit’ stands for posts and comments, while a reported
      // comment gets ‘kReportComment’.
      const [ofPost, ofComment = ofPost] = titles;
      const title = LanguageText.dynamic[target.commentid ? ofComment : ofPost];
      // Compared with undefined, so a colour whose value is 0 would still count.
      return {id, title, txtStyle: [{textAlign: 'center' as const}, color !== undefined && TextColor(color)]};
    });
    // Without offers no sheet opens. The chosen action waits for the next frame, as several of
    // them open another picker or a question, which should not happen within the selection itself.
    if (data.length)
      showPicker<PostAction>({data, onSelect: action => requestAnimationFrame(() => OFFERS[action].run(target))});
  });
}

/** For the buttons of an author row: the bell follows, the dots open the sheet, and a pin is no more than a mark. */
export function showPostActions(target: PostActionTargetRecord) {
  // The second button may hold the bell or the pin, so its icon decides; a filled pin does
  // nothing.
  return (which: 'right' | 'secondRight', icon: SKIconType) => {
    if (which === 'right') showMoreActions(target);
    else if (icon !== SKIconType.pinFill) follow(target);
  };
}
