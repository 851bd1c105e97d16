import {type Action, type SerializedError} from '@reduxjs/toolkit';

type Outcome<Arg> = Action<string> & {meta: {arg: Arg; requestId: string}};

function outcome<Matched extends Action<string>>(type: string) {
  return (action: Action<string>): action is Matched => action.type === type;
}

/**
 * The three outcomes of an operation, told by the operation's type text. Slices answer them with `addMatcher`
 * and so need not import the operation, which itself imports the store.
 */
export function pending<Arg = void>(type: string) {
  return outcome<Outcome<Arg>>(`${type}/pending`);
}

export function fulfilled<Payload = void, Arg = void>(type: string) {
  return outcome<Outcome<Arg> & {payload: Payload}>(`${type}/fulfilled`);
}

export function rejected<Arg = void>(type: string) {
  return outcome<Outcome<Arg> & {error: SerializedError}>(`${type}/rejected`);
}
