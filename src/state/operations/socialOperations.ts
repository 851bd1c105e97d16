import {Common} from '@/core/common/Common';
import {isServerPath} from '@/core/common/isServerPath';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, anyOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {
  type HashtagRecord,
  type NewSocialPost,
  type PollVoteRecord,
  type ReportedContentRecord,
  type ReportedKind,
  type SocialBoostRecord,
  type SocialPostRecord,
} from '@/core/records/socialRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {isSameContent} from '@/state/appDrafts/createOnce';
import {changePost} from '@/state/appNetworking/appNetworkingSlice';
import {cfetchSocialPosts, findPosts, refreshPosts} from '@/state/appNetworking/appNetworkingThunks';
import {updateTempLoadingState} from '@/state/appTemp/appTempSlice';
import {changesOf} from '@/state/forms/ownChanges';
import {logGamification} from '@/state/gamification/logGamification';
import {columnsOf, postOf} from '@/state/operations/postContent';
import {uploadFile} from '@/state/operations/uploads';
import {hasSession, ofEvent, postCommon, readRows, readTable, rowsOf, writeRow, writeTable} from '@/state/requests';
import {store} from '@/state/store';

/** Gives the created report. */
export async function reportRecord({
  type,
  typeid,
}: {
  type: ReportedKind;
  typeid: number;
}): Promise<ReportedContentRecord | undefined> {
  const row = {reported_by: NetworkAPI.userAccess.userId, type, typeid};
  const table = ApiResourcesT.reported_contents;
  const fields = 'idreported,type,typeid';
  return rowsOf(await writeRow<ReportedContentRecord>(kHttpMethod.POST, table, row, 'nav', {fields}))?.[0];
}

/** Pins or unpins a post, or moves a pinned one: -1 up, 1 down, 0 to the top, 2 to the bottom. */
export async function pinRecord(
  {type, id, pinned, apptabid}: {type: 'community' | 'social'; id: number; pinned: boolean; apptabid?: number},
  shift?: -1 | 0 | 1 | 2,
): Promise<boolean> {
  const reply = await postCommon(ApiResourcesT.toggle_pin, {type, id, pinned: pinned ? 0 : 1, shift});
  if (!NetworkAPI.isValidResponse(reply, null)) return false;
  void store.dispatch(refreshPosts(type === 'community' ? {type, of: apptabid} : {type}));
  // Without its pin, an older post is no longer among the first.
  if (pinned && shift === undefined) void store.dispatch(findPosts(type, {ids: id}));
  return true;
}

/** Adds a photo to a gallery tab. */
export async function addToGallery(text: string, uri: string, apptabid: number): Promise<boolean> {
  const path = await uploadFile(uri, ApiFilesLocationsT.gallery, ApiResourcesT.images);
  if (!path) return false;
  const resource = {
    eventid: EVENT_CONSTANTS.eventid,
    appuserid: NetworkAPI.userAccess.userId,
    caption: text.trim(),
    thumbpath: path,
    imagepath: path,
    apptabid,
  };
  return NetworkAPI.isValidResponse(await writeTable(kHttpMethod.POST, ApiResourcesT.gallery, {resource}, 'nav'));
}

/** The post with its files on the server; nothing when an upload failed. */
async function withUploads(post: NewSocialPost): Promise<NewSocialPost | undefined> {
  const {type = 'social', isPoll, others} = post;
  const hud = type === 'social' ? 'nav' : 'full';
  const paths = await Promise.all(
    others.map(({uri, mime}) =>
      isPoll || isServerPath(uri) ? uri : uploadFile(uri, ApiFilesLocationsT.social, null, mime, undefined, hud),
    ),
  );
  return paths.every(Boolean) ? {...post, others: paths.map(uri => ({uri}))} : undefined;
}

/**
 * Only what the user changed of a stored post: the rest can have been changed on another device since. Nothing when the
 * back end does not tell what it has by now.
 */
async function changesOfPost(opened: SocialPostRecord, post: NewSocialPost): Promise<object | undefined> {
  const before = postOf(opened);
  // Others can only have been added to the same kind of list.
  const isListChanged = before.isPoll === post.isPoll && !isSameContent(before.others, post.others);
  const found = isListChanged ? await cfetchSocialPosts({ids: opened.socialfeedid}) : [];
  if (!found) return undefined;
  const [newest = opened] = found;
  const stored = postOf(newest);
  return changesOf(columnsOf(stored), columnsOf({...stored, ...changesOf(before, post, stored)}));
}

/**
 * Creates a post, or changes what the user has changed since it was `opened`. It gives its argument when that is saved
 * and nothing when a picture could not be sent; it throws when nobody is signed in or the back end refuses.
 */
export async function createSocialPost(
  post: NewSocialPost,
  opened?: SocialPostRecord,
): Promise<NewSocialPost | undefined> {
  if (!hasSession()) throw new Error('Nobody is signed in');
  const {id, type = 'social', isPoll, others} = post;
  if (type !== 'pulse') store.dispatch(updateTempLoadingState({createSocialPost: true}));
  const sent = await withUploads(post);
  const content = sent && (opened ? await changesOfPost(opened, sent) : columnsOf(sent));
  const reply =
    content &&
    (await writeRow(
      id ? kHttpMethod.PATCH : kHttpMethod.POST,
      ApiResourcesT.socialfeed,
      {
        ...(id ? {socialfeedid: id} : {postedbyid: NetworkAPI.userAccess.userId, feeddate: Common.toMySqlDateTime()}),
        ...content,
      },
      type === 'social' ? 'nav' : 'full',
    ));
  store.dispatch(updateTempLoadingState({createSocialPost: false}));
  if (!reply) {
    SKToastMsg.showToast({title: LanguageText.dynamic.kUploadFailed});
    return undefined;
  }
  if (!NetworkAPI.isValidResponse(reply, null)) throw Object.assign(new Error('The post was refused'), reply);
  // Whoever changes it again at once begins with what is stored by now.
  if (id) store.dispatch(changePost({type: 'social', postid: id, changes: content}));
  void store.dispatch(refreshPosts({type: 'social'}));
  // In the feed it can stand below pinned ones, out of sight.
  if (!id && type === 'social') SKToastMsg.showToast({title: LanguageText.dynamic.kPostCreated, type: 'success'});
  logGamification('social');
  if (isPoll) logGamification('socialaddpoll');
  else if (others.length) logGamification('socialphotopost');
  return post;
}

/** Changes some fields of a post and gives the post as the back end now holds it, in a list. */
export async function patchSocialPost({
  socialfeedid,
  ...changes
}: Partial<SocialPostRecord> & {socialfeedid: number}): Promise<SocialPostRecord[] | undefined> {
  if (!socialfeedid) return undefined;
  const body = {socialfeedid, ...changes};
  const reply = await writeTable(kHttpMethod.PATCH, ApiResourcesT.socialfeed, body, 'nav', socialfeedid);
  return NetworkAPI.isValidResponse(reply, null) ? cfetchSocialPosts({ids: socialfeedid}) : undefined;
}

/** Gives the created vote. */
export async function submitSocialPollVote(
  socialfeedidfk: number,
  choice: string,
): Promise<PollVoteRecord | undefined> {
  const row = {socialfeedidfk, choice, appuserid: NetworkAPI.userAccess.userId};
  const table = ApiResourcesT.socialfeedpollresult;
  const fields = 'pollresultid,choice,appuserid';
  const rows = rowsOf(await writeRow<PollVoteRecord>(kHttpMethod.POST, table, row, 'none', {fields}));
  if (rows) logGamification('socialvote');
  return rows?.[0];
}

/** The templates of share cards for these categories of users; nothing when the back end gave no answer. */
export async function fetchSocialBoosts(groupids: number[]): Promise<SocialBoostRecord[] | undefined> {
  if (!groupids.length) return [];
  return readTable<SocialBoostRecord>(
    ApiResourcesT.social_boosts,
    {
      filter: allOf(ofEvent(), anyOf(...groupids.map(id => is('groupid', id))), is('isactive', 1)),
      fields: 'layoutjson,canvas_size,description,thumbnail,id,groupid',
    },
    'full',
  );
}

/** `id` is the community whose hashtags are asked for. Nothing when the back end gave no answer. */
export function fetchHashtags(type: 'social' | 'community', {search, id}: {search?: string; id?: number} = {}) {
  return readRows<HashtagRecord>(kRequestType.PULSE, ApiResourcesT.hashtags, {
    type,
    search,
    communitycategoryid: id,
  });
}
