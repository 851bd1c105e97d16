import {type Action} from '@reduxjs/toolkit';

/** What a slice needs to know of an operation. */
type OperationOutcomes = {
  typePrefix: string;
  pending: (...args: never[]) => Action<string>;
  fulfilled: (...args: never[]) => Action<string>;
  rejected: (...args: never[]) => Action<string>;
};

type End = 'pending' | 'fulfilled' | 'rejected';

const outcome =
  <Operation extends OperationOutcomes, Name extends End>(type: string, end: Name) =>
  (action: Action<string>): action is ReturnType<Operation[Name]> =>
    action.type === `${type}/${end}`;

// The three outcomes of an operation, such as `fulfilled<typeof fetchNews>('appOther/fetchNews')`. Slices answer them
// with `addMatcher` and import the operation as a type only, since it imports the store.

export const pending = <Operation extends OperationOutcomes>(type: Operation['typePrefix']) =>
  outcome<Operation, 'pending'>(type, 'pending');

export const fulfilled = <Operation extends OperationOutcomes>(type: Operation['typePrefix']) =>
  outcome<Operation, 'fulfilled'>(type, 'fulfilled');

export const rejected = <Operation extends OperationOutcomes>(type: Operation['typePrefix']) =>
  outcome<Operation, 'rejected'>(type, 'rejected');
