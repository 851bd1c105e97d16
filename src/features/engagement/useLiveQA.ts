import {useCallback} from 'react';

import {ApiResourcesT} from '@/core/http/resources';
import {onePerKey} from '@/core/onePerKey';
import {selPost} from '@/state/appNetworking/appNetworkingSelectors';
import {changePost, removeDeletedContent} from '@/state/appNetworking/appNetworkingSlice';
import {useAppSelector} from '@/state/hooks';
import {moderateQuestion} from '@/state/operations/sessionOperations';
import {deleteRecord} from '@/state/operations/uploads';
import {store} from '@/state/store';

/** While a request about a question is under way, further taps on it do nothing. */
const runAlone = onePerKey<number>();

/** It shows at once, and is taken back when the back end refuses. */
const moderate = (id: number, change: {isimportant: boolean} | {ispublished: true}) =>
  runAlone(id, async () => {
    const question = selPost(store.getState(), {type: 'liveqna', id});
    if (!question) return;
    const held = {isimportant: !!question.isimportant, ispublished: !!question.ispublished};
    store.dispatch(changePost({type: 'liveqna', postid: id, changes: change, running: true}));
    const isDone = await moderateQuestion(id, change);
    store.dispatch(changePost({type: 'liveqna', postid: id, changes: isDone ? change : held}));
  });

const remove = (id: number) =>
  runAlone(id, async () => {
    const isDone = await deleteRecord(ApiResourcesT.live_qa, id);
    if (isDone) store.dispatch(removeDeletedContent({type: 'liveqna', for: 'post', id}));
  });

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
