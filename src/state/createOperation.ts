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
  /** An answer counts as rejected once that of a later run is there. The function names what a run asks for. */
  latestWins?: true | ((arg: Arg) => unknown);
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
  {condition, outlivesStay = false, latestWins}: OperationOptions<Arg> = {},
): Operation<Result, Arg, Type> {
  const takeTurn = answerOrder();
  return createAsyncThunk<Result, Arg, {state: RootState; dispatch: AppDispatch}>(
    type,
    async (arg, {getState, dispatch}) => {
      const isLatest = takeTurn(typeof latestWins === 'function' ? latestWins(arg) : undefined);
      const work = Promise.resolve(run(arg, {getState, dispatch}));
      const result = await (outlivesStay ? work : inStay(work));
      if (latestWins && !isLatest()) throw new Error('A later answer came first');
      return result;
    },
    {condition: condition && ((arg, {getState}) => condition(arg, {getState}))},
  ) as Operation<Result, Arg, Type>;
}
