import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {isAtKiosk} from '@/core/navigation/isAtKiosk';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {selLiveQnaPostWithId, selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchLiveQnA, findPosts} from '@/state/appNetworking/appNetworkingThunks';
import {selCurUserCanControlLiveQASession} from '@/state/appOther/appOtherSelectors';
import {selIsAdmin} from '@/state/appUser/appUserSelectors';
import {fetchUserNotifications} from '@/state/appUser/appUserThunks';
import {readNotification} from '@/state/operations/profileOperations';
import {store} from '@/state/store';
import {idOf} from './idOf';
import {isContentKind, openContent} from './openContent';

/** What a push is about. Ids arrive as numbers or as texts. */
type Subject = {
  userId?: number | string | null;
  /** The item's id, or an address. */
  value?: number | string | null;
  parentId?: number | string | null;
  apptabid?: number | string | null;
};

type Opener = (id: number, subject: Subject) => void | Promise<void>;

/** The copy that the device holds lacks what was just said about the post. Without a copy, its page fetches one. */
function refreshPost(type: 'social' | 'community', id: number): void {
  if (selPost(store.getState(), {type, id})) void store.dispatch(findPosts(type, {ids: id}));
}

const openSocialPost: Opener = id => {
  refreshPost('social', id);
  return NavigationUtil.push('SocialPostDetails', {id});
};
const openCommunityPost: Opener = id => {
  refreshPost('community', id);
  return NavigationUtil.push('CommunityPostDetails', {id});
};
const openPhoto: Opener = (id, {apptabid}) => NavigationUtil.push('SingleGallery', {id, apptabid: Number(apptabid)});
const openSession: Opener = id => openContent('session', id);
const openMeeting: Opener = id => openContent('meeting', id);

async function openQuestion(id: number, {parentId}: Subject): Promise<void> {
  const sessionid = idOf(parentId);
  if (!sessionid) return;
  const state = store.getState();
  const onlypublished = !selCurUserCanControlLiveQASession(state, {id: sessionid});
  const refresh = store.dispatch(fetchLiveQnA({sessionid, onlypublished}));
  if (!selLiveQnaPostWithId(sessionid, id)(state)) await refresh;
  NavigationUtil.push('LiveQnADetails', {sessionid, id});
}

/** The screen of polls takes the session as the push names it. */
const openPoll: Opener = (pollid, {parentId}) =>
  NavigationUtil.navigate('PollList', {sessionid: parentId as number, pollid, title: LanguageText.dynamic.kPollText});

/** What was said about something leads to the thing itself. */
const byParent: Partial<Record<string, Opener>> = {
  socialcomment: openSocialPost,
  socialcommentlike: openSocialPost,
  gallerylike: openPhoto,
  gallerycomment: openPhoto,
  gallerycommentlike: openPhoto,
  communitycomment: openCommunityPost,
  communitycommentlike: openCommunityPost,
  sessioncomment: openSession,
  sessioncommentlike: openSession,
};

const byValue: Partial<Record<string, Opener>> = {
  socialpost: openSocialPost,
  sociallike: openSocialPost,
  socialpoll: openSocialPost,
  chat_push: receiverid => NavigationUtil.push('Chat', {receiverid}),
  communitypost: openCommunityPost,
  communitylike: openCommunityPost,
  // Without a post it was said in a community that is one long conversation.
  communitycomment: id => NavigationUtil.push('CommunityChat', {id}),
  communitycommentlike: id => NavigationUtil.push('CommunityChat', {id}),
  poll: openPoll,
  liveqa: openQuestion,
  meetingcreated: openMeeting,
  meetingaccepted: openMeeting,
  meetingrescheduled: openMeeting,
};

async function open(type: string | null | undefined, subject: Subject): Promise<void> {
  const kind = type ?? '';
  const id = idOf(subject.value);
  const parentid = idOf(subject.parentId);
  const userid = idOf(subject.userId);
  if (kind === 'external') return void NavigationUtil.openURL(String(subject.value ?? ''));
  ScreenOverlayManager.uncover();
  switch (kind) {
    case 'connectionrequest':
      if (!userid) break;
      return Events.trigger(EventNames.OpenUserProfile, {userid});
    case 'support_chat':
      return NavigationUtil.navigate(selIsAdmin(store.getState()) ? 'SupportChatList' : 'SupportChat');
    case 'meeting':
      return NavigationUtil.navigate('Agenda');
  }
  const opener = Object.hasOwn(byParent, kind) && parentid ? byParent[kind] : undefined;
  if (opener && parentid) return opener(parentid, subject);
  if (id && isContentKind(kind)) return openContent(kind, id);
  const other = Object.hasOwn(byValue, kind) ? byValue[kind] : undefined;
  if (id && other) return other(id, subject);
  // The list tells at least what happened.
  return NavigationUtil.navigate('Notifications');
}

/** A text names a whole batch of an organiser's messages. What counts the unread ones hears of it. */
async function markRead(notificationId: number | string | null | undefined): Promise<void> {
  if (!notificationId) return;
  const isBatch = typeof notificationId === 'string';
  const isRead = await (isBatch ? readNotification(0, notificationId) : readNotification(notificationId));
  if (isRead) await store.dispatch(fetchUserNotifications());
}

/** Marks a notification read and opens what it is about, but at a kiosk, where visitors stand. */
export async function handleNotification(
  notificationId: number | string | null | undefined,
  type: string | null | undefined,
  userId?: Subject['userId'],
  value?: Subject['value'],
  parentId?: Subject['parentId'],
  apptabid?: Subject['apptabid'],
): Promise<void> {
  if (isAtKiosk()) return undefined;
  void markRead(notificationId);
  return open(type, {userId, value, parentId, apptabid});
}
