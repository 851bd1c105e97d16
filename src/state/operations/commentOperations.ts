import {Common} from '@/core/common/Common';
import {allOf, atLeast, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommentKind, type CommentRecord, type LikeRecord} from '@/core/records/socialRecords';
import {cfetchCommunityPosts, cfetchSocialPosts} from '@/state/appNetworking/appNetworkingThunks';
import {CONTENT_KINDS, type ContentKind} from '@/state/appNetworking/contentKinds';
import {logGamification} from '@/state/gamification/logGamification';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {ofEvent, readTable, rowsOf, writeRow, writeTable} from '@/state/requests';

/** What the back end gives back of a comment. */
function fieldsOf({commentId, commentAuthor, commentText, commentMedia, commentExtra}: ContentKind): string {
  const own = [commentId, commentAuthor, commentText, commentMedia, ...(commentExtra ? [commentExtra] : [])];
  return [...own, 'parentid', 'createdon', 'updatedon'].join();
}

export type NewComment = {
  type: CommentKind;
  postid: number;
  /** The top-level comment that a reply answers. */
  parentid?: number;
  comment?: string;
  /** A picked picture or video. */
  uri?: string;
  mime?: string;
  asAnonymous?: boolean;
  /** The community of a community post. */
  apptabid?: number;
  extra?: object;
};

const mediaType = (path: string) => (path ? (Common.isVideoFile(path) ? 'video' : 'image') : 'text');

/** The post, photo or question as it is stored by now: an empty list when it was deleted. */
async function findCommented(type: CommentKind, id: number): Promise<object[] | undefined> {
  if (type === 'social') return cfetchSocialPosts({ids: id});
  if (type === 'community') return cfetchCommunityPosts({ids: id});
  const {postTable, postId} = CONTENT_KINDS[type];
  return postTable && readTable(postTable, {filter: is(postId, id), fields: postId}, 'none');
}

/** Others can have deleted what the user is writing about. */
async function tellRefusal(type: CommentKind, id: number, reply: unknown): Promise<void> {
  const isDeleted = NetworkAPI.userAccess.isConnected && (await findCommented(type, id))?.length === 0;
  if (!isDeleted) return showNoAnswer(reply);
  const {kPostDeletedByAdminMsg, kQuestion} = LanguageText.dynamic;
  showError(type === 'liveqna' ? Common.composeNotFoundText(kQuestion).title : kPostDeletedByAdminMsg);
}

/** Gives the created comment. Nothing is sent without the picture that belongs to it. */
export async function addComment({
  type,
  postid,
  parentid,
  comment,
  uri,
  mime,
  asAnonymous,
  apptabid,
  extra,
}: NewComment): Promise<CommentRecord | undefined> {
  const kind = CONTENT_KINDS[type];
  if (!kind || !postid) return undefined;
  const text = comment?.trim() ?? '';
  const media = uri ? await uploadFile(uri, kind.commentFolder, kind.commentArea, mime) : '';
  if (uri && !media) {
    showError(LanguageText.dynamic.kUploadFailed);
    return undefined;
  }
  const isAnonymous = type === 'liveqna' && asAnonymous;
  const row = {
    [kind.commentTarget]: postid,
    [kind.commentText]: text,
    [kind.commentMedia]: media,
    [kind.commentAuthor]: isAnonymous ? undefined : NetworkAPI.userAccess.userId,
    ...(type === 'community' && {communitycategoryidfk: apptabid, mediatype: mediaType(media), ...extra}),
    parentid,
  };
  const fields = fieldsOf(kind);
  const reply = await writeRow<CommentRecord>(kHttpMethod.POST, kind.commentTable, row, 'none', {fields});
  const rows = rowsOf(reply);
  if (!rows) await tellRefusal(type, postid, reply);
  else if (kind.commentLogged) logGamification(kind.commentLogged);
  return rows?.[0];
}

/** What was said about a post, photo, question or session since a time of the server; nothing after a refusal. */
export async function fetchCommentsSince(
  type: CommentKind,
  postid: number,
  since: string,
): Promise<CommentRecord[] | undefined> {
  const kind = CONTENT_KINDS[type];
  const filter = allOf(ofEvent(), is(kind.commentTarget, postid), atLeast('createdon', since));
  return readTable<CommentRecord>(kind.commentTable, {filter, fields: fieldsOf(kind)}, 'none');
}

/** Gives the changed fields of the comment. */
export async function updateComment({
  type,
  id,
  comment,
}: {
  type: CommentKind;
  id: number;
  comment: string;
}): Promise<Partial<CommentRecord> | undefined> {
  const kind = CONTENT_KINDS[type];
  if (!kind || !id) return undefined;
  const reply = await writeTable(
    kHttpMethod.PATCH,
    kind.commentTable,
    {[kind.commentText]: comment},
    'none',
    `${id}?fields=${fieldsOf(kind)}`,
  );
  if (NetworkAPI.isValidResponse(reply, null)) return reply as Partial<CommentRecord>;
  showNoAnswer(reply, LanguageText.dynamic.kCommentDeletedByAdminMsg);
  return undefined;
}

type LikeChange = {
  type: CommentKind;
  for: 'post' | 'comment';
  /** What is liked; for a change or an unlike the like itself. */
  id: number;
  icon?: string;
  shouldLike?: boolean;
  /** Only another reaction. */
  shouldUpdate?: boolean;
};

/** A new like gives its row or nothing; a change and an unlike tell whether they succeeded. */
export async function toggleLike(change: LikeChange): Promise<LikeRecord | boolean | undefined> {
  const {type, id, icon = '-', shouldLike, shouldUpdate} = change;
  const kind = CONTENT_KINDS[type];
  if (!kind) return undefined;
  const like = change.for === 'comment' ? kind.commentLike : kind.postLike;
  if (!like) return false;
  if (!id) return shouldLike ? undefined : false;
  if (shouldLike) {
    const row = {[like.liker]: NetworkAPI.userAccess.userId, icon, [like.target]: id};
    const fields = [like.likeId, like.liker, 'icon'].join();
    const rows = rowsOf(await writeRow<LikeRecord>(kHttpMethod.POST, like.table, row, 'none', {fields}));
    if (rows && like.logged) logGamification(like.logged);
    return rows?.[0];
  }
  const reply = shouldUpdate
    ? await writeTable(kHttpMethod.PATCH, like.table, {icon}, 'none', id)
    : await writeTable(kHttpMethod.DELETE, like.table, {ids: [id]}, 'nav');
  return NetworkAPI.isValidResponse(reply, null);
}
