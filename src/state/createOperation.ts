import {type AsyncThunk, createAsyncThunk} from '@reduxjs/toolkit';

import {answerOrder} from '@/state/answerOrder';
import {currentStay, isCurrentStay} from '@/state/stay';
import {type AppDispatch, type RootState} from '@/state/store';

export type OperationApi = {
  getState: () => RootState;
  dispatch: AppDispatch;
  /** Counts the operation to the present stay. For the one that itself leaves an event and enters another. */
  noteStay: () => void;
};

type OperationOptions<Arg> = {
  /** Refuses a run before anything is dispatched. */
  condition?: (arg: Arg, api: {getState: () => RootState}) => boolean;
  /** The result counts even when the user has left the event meanwhile. */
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
 * or `<type>/rejected` with the message of the error that `run` threw. A result that arrives after the user has
 * left the event counts as rejected, so it never reaches the state of the next one.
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
      let stay = currentStay();
      const noteStay = () => {
        stay = currentStay();
      };
      const isLatest = takeTurn(typeof latestWins === 'function' ? latestWins(arg) : undefined);
      const result = await run(arg, {getState, dispatch, noteStay});
      if (latestWins && !isLatest()) throw new Error('A later answer came first');
      if (!outlivesStay && !isCurrentStay(stay)) throw new Error('The event was left');
      return result;
    },
    {condition: condition && ((arg, {getState}) => condition(arg, {getState}))},
  ) as Operation<Result, Arg, Type>;
}
