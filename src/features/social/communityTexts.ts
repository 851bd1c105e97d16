import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type CommunityPostKind, type CommunityRecord} from '@/core/records/socialRecords';

/** What a community counts, the messages of a chat or else its posts, and the noun for that many. */
export function activityOf({type, postcount, commentcount}: CommunityRecord): {count: number; noun: string} {
  const {kReplyText, kRepliesText, kPostText, kPostsText} = LanguageText.dynamic;
  const isChat = type === 'group';
  const count = (isChat ? commentcount : postcount) || 0;
  const [one, several] = isChat ? [kReplyText, kRepliesText] : [kPostText, kPostsText];
  return {count, noun: Common.applyPlural(count, one, several)};
}

/** When something was last written in a community. */
export function getReplyText(kind: CommunityPostKind, updatedon: string): string {
  const {kLastAnswerPosted, kLastJobPosted, kLastMeetupPosted, kLastReplyPosted} = LanguageText.dynamic;
  const labels: Partial<Record<string, string>> = {
    ice: kLastAnswerPosted,
    job: kLastJobPosted,
    meetup: kLastMeetupPosted,
  };
  return `${labels[kind] ?? kLastReplyPosted} ${Common.toLocalDateTime(updatedon, 'ago')}`;
}
