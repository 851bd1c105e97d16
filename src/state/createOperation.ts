import {type AsyncThunk, createAsyncThunk} from '@reduxjs/toolkit';

import {inStay} from '@/core/stay';
import {answerOrder} from '@/state/answerOrder';
import {type AppDispatch, type RootState} from '@/state/store';

export type OperationApi = {getState: () => RootState; dispatch: AppDispatch};

type OperationOptions<Arg> = {
  /** Whether to run at all. If not, nothing is dispatched. */
  condition?: (arg: Arg, api: {getState: () => RootState}) => boolean;
  /** Goes on after the user has left the event. For operations that themselves lead out of it, such as a sign-out. */
  outlivesStay?: boolean;
};

export type Operation<Result, Arg = void, Type extends string = string> = AsyncThunk<
  Result,
  Arg,
  {state: RootState; dispatch: AppDispatch}
> & {typePrefix: Type};

/**
 * Work that takes time and changes the state, such as a request. The slices see its beginning as `<type>/pending` and its
 * end as `<type>/fulfilled` with the result, or as `<type>/rejected` when `run` has thrown.
 *
 * Once the user has left the event, neither end is dispatched and the line after an `await` of the operation never runs:
 * what comes then belongs to the event that was left, and must not reach the next one.
 */
export function createOperation<Type extends string, Result, Arg = void>(
  type: Type,
  run: (arg: Arg, api: OperationApi) => Promise<Result> | Result,
  {condition, outlivesStay = false}: OperationOptions<Arg> = {},
): Operation<Result, Arg, Type> {
  return createAsyncThunk<Result, Arg, {state: RootState; dispatch: AppDispatch}>(
    type,
    (arg, {getState, dispatch}) => {
      const work = Promise.resolve(run(arg, {getState, dispatch}));
      return outlivesStay ? work : inStay(work);
    },
    {condition: condition && ((arg, {getState}) => condition(arg, {getState}))},
  ) as Operation<Result, Arg, Type>;
}

const OVERTAKEN = 'A later answer came first';

/**
 * An operation that loads a part of the state. It is rejected when `run` gives nothing, which means that no answer came.
 *
 * The same can be asked for twice at once, by two screens. When the second request is answered first, the answer to the
 * first one is older than the state, so it is rejected too, and the slices ignore it. For whoever waits nothing is wrong:
 * use `hasLoaded` to find out whether the state can be relied on, not whether the operation was fulfilled.
 *
 * `about` says what a run asks for, if not always the same. Only runs for the same thing are compared.
 */
export function createFetch<Type extends string, Result, Arg = void>(
  type: Type,
  run: (arg: Arg, api: OperationApi) => Promise<Result | undefined>,
  about?: (arg: Arg) => unknown,
): Operation<Result, Arg, Type> {
  const takeTurn = answerOrder();
  return createOperation<Type, Result, Arg>(type, async (arg, api) => {
    const isLatest = takeTurn(about?.(arg));
    const result = await run(arg, api);
    if (result === undefined) throw new Error('The reply was refused');
    if (!isLatest()) throw new Error(OVERTAKEN);
    return result;
  });
}

export type Loading = {meta: {requestStatus: 'fulfilled' | 'rejected'}; error?: {message?: string}};

/** Whether the state holds the answer to this run of a `createFetch`, or to a later run. */
export const hasLoaded = ({meta, error}: Loading) => meta.requestStatus === 'fulfilled' || error?.message === OVERTAKEN;
