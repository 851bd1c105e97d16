import {Common} from '@/core/common/Common';
import {COMMON_CONSTANTS} from '@/core/constants/appConstants';
import {type PollRecord} from '@/core/records/socialRecords';

export type PollOptionRecord = {
  title: string;
  /** How many have chosen it. */
  value: number;
  image?: string;
  /** The option's place in the poll: places before it can be empty. */
  number: number;
};

const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

/** The options of a poll as they are shown. */
export function arrOptions(poll: PollRecord): PollOptionRecord[] {
  return PLACES.flatMap(number => {
    const title = poll[`option${number}`];
    if (!title || !Common.isHavingContent(title)) return [];
    return {
      title,
      value: Number(poll.info?.[`option${number}`] ?? 0),
      image: poll[`image${number}`] || undefined,
      number,
    };
  });
}

/** What the user has voted for; empty before the vote. */
export const answersOf = ({info}: PollRecord): string[] =>
  info?.answer ? info.answer.split(COMMON_CONSTANTS.poll_choice_separator) : [];

/** The choice after a tap on an option, in the order in which the options were ticked. */
export function toggleOption({polltype}: PollRecord, chosen: string[], option: string): string[] {
  if (polltype === 'radio') return [option];
  return chosen.includes(option) ? chosen.filter(title => title !== option) : [...chosen, option];
}
