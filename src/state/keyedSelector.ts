import {none} from '@/core/common/none';
import {type RootState} from '@/state/store';

/** The list itself or, when it is empty, one shared empty list, so that screens see no change. */
export function sameEmptyList<Item>(list: Item[] | undefined | null): Item[] {
  return list?.length ? list : none;
}

/** More argument values than any screen shows at a time. */
const MAX_KEPT = 1000;

type Kept<Result> = {inputs: readonly unknown[]; result: Result};

/**
 * A selector with arguments that keeps one result per argument value. Many rows can so ask side by side, each
 * with a new argument record at every draw, and get the same object back while the inputs are the same.
 *
 * @param select gives the inputs, read from the state at each call; they are compared by identity.
 * @param compute makes the result from the inputs and the arguments.
 * @param isEqual compares a new result with the former one, which is handed out again when they are equal.
 */
export function keyedSelector<Args, const Inputs extends readonly unknown[], Result>(
  select: (state: RootState, args: Args) => Inputs,
  compute: (inputs: Inputs, args: Args) => Result,
  isEqual?: (former: Result, next: Result) => boolean,
): (state: RootState, ...args: undefined extends Args ? [args?: Args] : [args: Args]) => Result {
  const kept = new Map<string, Kept<Result>>();
  return (state, ...[given]) => {
    const args = given as Args;
    const key = JSON.stringify(args) ?? '';
    const inputs = select(state, args);
    const former = kept.get(key);
    if (former && inputs.every((input, index) => Object.is(input, former.inputs[index]))) return former.result;
    let result = compute(inputs, args);
    if (Array.isArray(result)) result = sameEmptyList(result) as Result;
    if (former && isEqual?.(former.result, result)) result = former.result;
    kept.delete(key);
    kept.set(key, {inputs, result});
    if (kept.size > MAX_KEPT) kept.delete(kept.keys().next().value as string);
    return result;
  };
}
