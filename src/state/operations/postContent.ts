import {Common} from '@/core/common/Common';
import {type NewSocialPost, type SocialPostRecord} from '@/core/records/socialRecords';
import {inPlaces} from '@/state/requests';

/** The options of a poll, or the paths of the pictures and videos of another post. */
export const valuesOf = (post: SocialPostRecord, column: 'option' | 'attachement'): string[] =>
  Array.from({length: 10}, (_none, index) => (post as Record<string, unknown>)[`${column}${index + 1}`]).filter(
    (value): value is string => Common.isHavingContent(value),
  );

/** A stored post as it is written. */
export function postOf(row: SocialPostRecord): NewSocialPost {
  const {socialfeedid: id, type, description, onbehalf, idbehalf, validtill} = row;
  const isPoll = Common.isHavingContent(row.option1);
  const others = valuesOf(row, isPoll ? 'option' : 'attachement').map(uri => ({uri}));
  const end = isPoll && validtill ? validtill : undefined;
  return {id, type, description: description ?? '', onbehalf, idbehalf, isPoll, others, validtill: end};
}

const ATTACHMENTS = Array.from({length: 10}, () => null);
const OPTIONS = ['', '', '', ''];

/** How a post is written into its table. */
export function columnsOf(post: NewSocialPost) {
  const {description, type = 'social', onbehalf = 'none', idbehalf = null, isPoll, others, validtill} = post;
  const values = others.map(({uri}) => uri);
  return {
    description,
    type,
    onbehalf,
    idbehalf,
    // An edit so clears what the post had before.
    ...inPlaces('option', OPTIONS),
    ...inPlaces<string | null>('attachement', ATTACHMENTS),
    ...inPlaces(isPoll ? 'option' : 'attachement', values),
    ...(isPoll && validtill && {validtill}),
  };
}
