/*
 * Builds the sentence shown for a notification. A key is chosen from its type and refinement and
 * leads to a text in the user's language; without a key, the notification's own text is taken.
 * Both then have their placeholders filled in the same way.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {type NotificationRecord} from '@/core/records/userRecords';

type TextKey = keyof typeof LanguageText.dynamic;

/** Where the kind alone doesn't settle the sentence, its refinement follows a slash. */
const sentences: Partial<Record<string, TextKey>> = {
  'communitypost/posted': 'kCommunityPostMsg',
  'communitycomment/replied-text': 'kCommunityRepliedMsg',
  'communitycomment/replied-image': 'kCommunityRepliedImageMsg',
  'communitycomment/commented-text': 'kCommunityCommentedMsg',
  'communitycomment/commented-image': 'kCommunityCommentedImageMsg',
  communitylike: 'kCommunityPostLikedMsg',
  socialpost: 'kSocialPostedMsg',
  sociallike: 'kSocialLikedPostMsg',
  socialpoll: 'kSocialPollVotedMsg',
  socialcomment: 'kSocialCommentedMsg',
  'chat/meeting': 'kMeetingRequestedMsg',
  connectionrequest: 'kConnectionMsg',
  gallerylike: 'kGalleryPostLikedMsg',
  gallerycomment: 'kGenericPostCommentedMsg',
  sessioncomment: 'kGenericPostCommentedMsg',
  gallerycommentlike: 'kGenericCommentLikedMsg',
  sessioncommentlike: 'kGenericCommentLikedMsg',
  socialcommentlike: 'kGenericCommentLikedMsg',
  communitycommentlike: 'kGenericCommentLikedMsg',
  meetingcreated: 'kMeetingRequest',
  meetingaccepted: 'kMeetingAccepted',
  meetingcancelled: 'kMeetingCancelled',
  meetingrescheduled: 'kMeetingRescheduled',
};

/**
 * These kinds never reach the table: they get a sentence for 'liveqa' and otherwise keep their own
 * text.
 */
const ABOUT_QUESTIONS = ['session', 'outreach', 'outreachscheduled'];

function sentenceKey({type, typekey, extrainfo}: NotificationRecord): TextKey | undefined {
  // Comes first so that a removal outweighs the kind: a deleted 'sociallike' no longer speaks of a
  // reaction.
  if (typekey === 'deleted') return 'kMessageDeletedByAdminMsg';
  if (ABOUT_QUESTIONS.includes(type)) {
    return extrainfo?.associatedtype === 'liveqa' ? 'kLiveQAQuestionNotification' : undefined;
  }
  // The refined key is tried before the bare one. A 'sociallike' without a typekey looks for
  // 'sociallike/undefined', finds nothing and falls back to 'sociallike'; 'communitycomment/sung'
  // finds neither.
  return sentences[`${type}/${typekey}`] ?? sentences[type];
}

/** What happened, in the user's language. The name of who did it stands before the sentence, not in it. */
export function notificationTextForNotification(notification: NotificationRecord, communityName = ''): string {
  const key = sentenceKey(notification);
  // These defaults stand in for undefined only; null passes through them, which is why `??`
  // follows where the values are used.
  const {notificationtext = '', relatedtext = ''} = notification;
  // The value is given as a function because `replace` would read signs such as '$&' in a plain
  // string as instructions. A string as the place replaces its first occurrence only.
  const fill = (sentence: string, place: string, value: string) => sentence.replace(place, () => value);
  const sentence = key ? fill(LanguageText.dynamic[key], '{CATEGORYNAME}', communityName) : (notificationtext ?? '');
  // The placeholder for the name goes together with the space after it, so '{USERNAME} wrote
  // {TEXT}' with 'aye' becomes 'wrote aye'.
  return ['{TITLE}', '{COMMENT}', '{TEXT}'].reduce(
    (text, place) => fill(text, place, relatedtext ?? ''),
    fill(sentence, '{USERNAME} ', ''),
  );
}
