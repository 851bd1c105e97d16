import {type AsyncThunk, createAsyncThunk} from '@reduxjs/toolkit';

import {inStay} from '@/core/stay';
import {answerOrder} from '@/state/answerOrder';
import {type AppDispatch, type RootState} from '@/state/store';

export type OperationApi = {getState: () => RootState; dispatch: AppDispatch};

type OperationOptions<Arg> = {
  /** Refuses a run before anything is dispatched. */
  condition?: (arg: Arg, api: {getState: () => RootState}) => boolean;
  /** It ends also when the user has left the event meanwhile. For what itself takes the user out of one. */
  outlivesStay?: boolean;
};

export type Operation<Result, Arg = void, Type extends string = string> = AsyncThunk<
  Result,
  Arg,
  {state: RootState; dispatch: AppDispatch}
> & {typePrefix: Type};

/**
 * An asynchronous operation on the state. It dispatches `<type>/pending`, then `<type>/fulfilled` with the result
 * or `<type>/rejected` with the message of the error that `run` threw. After the user has left the event it dispatches
 * nothing more, and nobody who waits for it goes on.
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

/** Why a loading counts as rejected though an answer came. */
export const LATER_CAME_FIRST = 'A later answer came first';

/**
 * An operation that loads a part of the state. It counts as rejected when no answer came, or when that to a later run was
 * there before; `about` tells apart runs that ask for different things.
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
    if (!isLatest()) throw new Error(LATER_CAME_FIRST);
    return result;
  });
}
