import {readColumns} from '@/core/records/columns';
import {type AIReplyRecord} from '@/core/records/deviceRecords';

const listOf = <Entry>(list: Entry[] | null | undefined) => (Array.isArray(list) ? list.filter(Boolean) : undefined);

/** The companion writes its answers freely: ids can be texts, and lists can have empty entries. */
export function readAnswer(answer: AIReplyRecord): AIReplyRecord {
  const {result, actions, questions, ...texts} = readColumns(answer);
  return {
    ...texts,
    result: listOf(result),
    actions: listOf(actions),
    questions: questions && [...new Set(listOf(questions))],
  };
}
