import {useCallback} from 'react';

import {ApiResourcesT} from '@/core/http/resources';
import {ofStay} from '@/core/stay';
import {selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {markQuestion, removeDeletedContent} from '@/state/appNetworking/appNetworkingSlice';
import {useAppSelector} from '@/state/hooks';
import {moderateQuestion} from '@/state/operations/sessionOperations';
import {deleteRecord} from '@/state/operations/uploads';
import {store} from '@/state/store';

/** The questions with a request under way: further taps on them do nothing. */
const running = ofStay(new Set<number>());

async function inTurn(id: number, request: () => Promise<boolean>): Promise<boolean | undefined> {
  if (running.has(id)) return undefined;
  running.add(id);
  const isDone = await request();
  running.delete(id);
  return isDone;
}

/** It shows at once, and is taken back when the back end refuses. */
async function moderate(id: number, change: {isimportant: boolean} | {ispublished: true}): Promise<void> {
  const question = selPost(store.getState(), {type: 'liveqna', id});
  if (!question || running.has(id)) return;
  const held = {isimportant: !!question.isimportant, ispublished: !!question.ispublished};
  store.dispatch(markQuestion({id, marks: change, running: true}));
  const isDone = await inTurn(id, () => moderateQuestion(id, change));
  if (isDone === undefined) return;
  store.dispatch(markQuestion({id, marks: isDone ? change : held}));
}

async function remove(id: number): Promise<void> {
  const isDone = await inTurn(id, () => deleteRecord(ApiResourcesT.live_qa, id));
  if (isDone) store.dispatch(removeDeletedContent({type: 'liveqna', for: 'post', id}));
}

/** A live question, and what its moderators can do with it. */
export function useLiveQA(id: number) {
  const question = useAppSelector(state => selPost(state, {type: 'liveqna', id}));
  return {
    question,
    important: !!question?.isimportant,
    published: !!question?.ispublished,
    setImportant: useCallback((isimportant: boolean) => void moderate(id, {isimportant}), [id]),
    setPublished: useCallback(() => void moderate(id, {ispublished: true}), [id]),
    deletePost: useCallback(() => void remove(id), [id]),
  };
}
