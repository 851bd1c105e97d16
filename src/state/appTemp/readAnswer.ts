import {type AIReplyRecord, type AIResultRecord} from '@/core/records/deviceRecords';

const listOf = <Entry>(list: Entry[] | null | undefined) => (Array.isArray(list) ? list.filter(Boolean) : undefined);

/** The number that an id is, also where it comes as a text. */
const idOf = <Id>(id: Id) => (Number(id) || id) as Id;

const withNumbers = (item: AIResultRecord): AIResultRecord =>
  Object.fromEntries(Object.entries(item).map(([name, id]) => [name, idOf(id)]));

/** The companion writes its answers freely: ids can be texts, and lists can have empty entries. */
export function readAnswer({result, actions, questions, ...texts}: AIReplyRecord): AIReplyRecord {
  return {
    ...texts,
    result: listOf(result)?.map(withNumbers),
    actions: listOf(actions)?.map(action => ({...action, id: idOf(action.id)})),
    questions: questions && [...new Set(listOf(questions))],
  };
}
