/*
 * Derives the icon and label of a notification from its type, and the chip and link text from its
 * redirect target. Types are matched partly by how they begin or what they contain, so the order
 * of the tests matters.
 */
import {Common} from '@/core/common/Common';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type NotificationRecord} from '@/core/records/userRecords';
import {images} from '@/core/theme/images';

const ABOUT_TALKS = ['chat', 'connectionrequest'];

/** The small picture of a kind; organisers' messages have none. */
export function notificationIcon({type}: NotificationRecord): number | undefined {
  const {notificationIcons} = images;
  if (ABOUT_TALKS.includes(type) || type.startsWith('meeting')) return notificationIcons.chat;
  // The bare name of an area gets no icon, only a longer type does: 'sociallike' gives the social
  // picture, 'social' gives none.
  const area = (['social', 'gallery', 'community', 'session'] as const).find(name => type.startsWith(name));
  return area && type !== area ? notificationIcons[area] : undefined;
}

export function notificationLabel({type}: NotificationRecord): string {
  const {kReaction, kComment, kMessage, kMeetingsText, kPostText} = LanguageText.dynamic;
  // Has to stand before the next test: 'gallerycommentlike' contains 'comment' too and would
  // otherwise be labelled as a comment.
  if (type.includes('commentlike')) return kReaction;
  if (type.includes('comment')) return kComment;
  if (ABOUT_TALKS.includes(type)) return kMessage;
  return type.startsWith('meeting') ? kMeetingsText : kPostText;
}

/**
 * Only the first letter changes: 'session' becomes 'Session'.
 */
const capitalised = (text: string) => text.charAt(0).toLocaleUpperCase() + text.slice(1);

/** The chip with the kind of thing that an organiser's message leads to. */
export const targetKind = ({redirectto}: NotificationRecord) => (redirectto ? capitalised(redirectto) : undefined);

/** The text of the link there. */
export function targetLink({redirectto}: NotificationRecord): string | undefined {
  if (redirectto === 'external') return phrase('kViewLink');
  return redirectto ? `${LanguageText.dynamic.kViewText} ${capitalised(redirectto)}` : undefined;
}

export const whenNotified = ({createdon}: NotificationRecord) => Common.toLocalDateTime(createdon, 'ago');
