import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, atLeast, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod} from '@/core/http/requestTypes';
import {type ApiFilesLocation, ApiFilesLocationsT, type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type LoggedChallengeType} from '@/core/records/contentRecords';
import {type CommentKind, type CommentRecord, type LikeRecord} from '@/core/records/socialRecords';
import {CONTENT_COLUMNS} from '@/state/appNetworking/contentKinds';
import {logGamification} from '@/state/gamification/logGamification';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {deleteRecord, uploadFile} from '@/state/operations/uploads';
import {ofEvent, readTable, rowsOf, writeTable} from '@/state/requests';

type CommentTable = {
  table: ApiResource;
  /** The column that points at what is commented. */
  post: string;
  folder: ApiFilesLocation;
  area?: string;
  /** What the back end gives back of a row. */
  fields: string;
  logged?: LoggedChallengeType;
};

const COMMON_COMMENTS = {
  table: ApiResourcesT.comments,
  area: ApiResourcesT.images,
  fields: 'commentid,commentbyid,mediapath,parentid,comment,createdon,updatedon',
} as const;

const COMMENT_TABLES: Record<CommentKind, CommentTable> = {
  community: {
    table: ApiResourcesT.communitypostcomment,
    post: 'communitypostidfk',
    folder: ApiFilesLocationsT.communitycomments,
    area: ApiResourcesT.images,
    fields: 'communitypostcommentid,commentedby,comments,media,mediatype,parentid,createdon,updatedon',
    logged: 'communitycomment',
  },
  social: {
    table: ApiResourcesT.socialfeedcomments,
    post: 'socialfeedid',
    folder: ApiFilesLocationsT.social,
    fields: 'socialfeedcommentid,commentbyid,comments,mediapath,parentid,createdon,updatedon',
    logged: 'socialcomment',
  },
  liveqna: {
    table: ApiResourcesT.live_qa_reply,
    post: 'qaid',
    folder: ApiFilesLocationsT.liveqna,
    area: ApiResourcesT.images,
    fields: 'replyid,replyby,reply,mediapath,parentid,createdon,updatedon',
  },
  gallery: {...COMMON_COMMENTS, post: 'galleryid', folder: ApiFilesLocationsT.gallery},
  session: {...COMMON_COMMENTS, post: 'sessionid', folder: ApiFilesLocationsT.liveqna},
};

type LikeTable = {
  table: ApiResource;
  /** The column that points at what is liked. */
  target: string;
  liker: 'likedby' | 'likedbyid';
  likeId: string;
  logged?: LoggedChallengeType;
};

const commentLikes = (target: string): LikeTable => ({
  table: ApiResourcesT.commentlikes,
  target,
  liker: 'likedbyid',
  likeId: 'commentlikesid',
});

const LIKE_TABLES: Record<CommentKind, {post?: LikeTable; comment: LikeTable}> = {
  community: {
    post: {
      table: ApiResourcesT.communitypostlike,
      target: 'communitypostidfk',
      liker: 'likedby',
      likeId: 'communitypostlikeid',
      logged: 'communitylike',
    },
    comment: commentLikes('communitypost_commentid'),
  },
  liveqna: {
    post: {
      table: ApiResourcesT.live_qa_likes,
      target: 'qaid',
      liker: 'likedby',
      likeId: 'likeid',
      logged: 'liveqalike',
    },
    comment: commentLikes('liveqa_replyid'),
  },
  gallery: {
    post: {table: ApiResourcesT.gallerylikes, target: 'galleryid', liker: 'likedby', likeId: 'likeid'},
    comment: commentLikes('common_commentid'),
  },
  session: {comment: commentLikes('common_commentid')},
  social: {
    post: {
      table: ApiResourcesT.socialfeedlikes,
      target: 'socialfeedid',
      liker: 'likedbyid',
      likeId: 'socialfeedlikeid',
      logged: 'sociallike',
    },
    comment: commentLikes('socialfeed_commentid'),
  },
};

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
  const kind = COMMENT_TABLES[type];
  if (!kind || !postid) return undefined;
  const text = comment?.trim() ?? '';
  const media = uri ? await uploadFile(uri, kind.folder, kind.area, mime) : '';
  if (uri && !media) {
    showError(LanguageText.dynamic.kUploadFailed);
    return undefined;
  }
  const isAnonymous = type === 'liveqna' && asAnonymous;
  const {commentText, commentMedia, commentAuthor} = CONTENT_COLUMNS[type];
  const row = {
    [kind.post]: postid,
    [commentText]: text,
    [commentMedia]: media,
    [commentAuthor]: isAnonymous ? undefined : NetworkAPI.userAccess.userId,
    ...(type === 'community' && {communitycategoryidfk: apptabid, mediatype: mediaType(media), ...extra}),
    eventid: EVENT_CONSTANTS.eventid,
    parentid,
  };
  const body = {resource: [row], fields: kind.fields};
  const rows = rowsOf(await writeTable<CommentRecord>(kHttpMethod.POST, kind.table, body, 'none'));
  if (!rows) showNoAnswer();
  else if (kind.logged) logGamification(kind.logged);
  return rows?.[0];
}

/** What was said about a post, photo, question or session since a time of the server; nothing after a refusal. */
export async function fetchCommentsSince(
  type: CommentKind,
  postid: number,
  since: string,
): Promise<CommentRecord[] | undefined> {
  const {table, post, fields} = COMMENT_TABLES[type];
  const filter = allOf(ofEvent(), is(post, postid), atLeast('createdon', since));
  return readTable<CommentRecord>(table, {filter, fields}, 'none');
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
  const kind = COMMENT_TABLES[type];
  if (!kind || !id) return undefined;
  const reply = await writeTable(
    kHttpMethod.PATCH,
    kind.table,
    {[CONTENT_COLUMNS[type].commentText]: comment},
    'none',
    `${id}?fields=${kind.fields}`,
  );
  if (NetworkAPI.isValidResponse(reply, null)) return reply as Partial<CommentRecord>;
  showNoAnswer();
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
  const tables = LIKE_TABLES[type];
  if (!tables) return undefined;
  const like = change.for === 'comment' ? tables.comment : tables.post;
  if (!like) return false;
  if (!id) return shouldLike ? undefined : false;
  if (shouldLike) {
    const {eventid} = EVENT_CONSTANTS;
    const body = {
      fields: [like.likeId, like.liker, 'icon'].join(),
      resource: [{[like.liker]: NetworkAPI.userAccess.userId, icon, [like.target]: id, eventid}],
    };
    const rows = rowsOf(await writeTable<LikeRecord>(kHttpMethod.POST, like.table, body, 'none'));
    if (rows && like.logged) logGamification(like.logged);
    return rows?.[0];
  }
  if (!shouldUpdate) return deleteRecord(like.table, id);
  return NetworkAPI.isValidResponse(await writeTable(kHttpMethod.PATCH, like.table, {icon}, 'none', id), null);
}
