import {type PayloadAction} from '@reduxjs/toolkit';

/** Gives a slice its reducers that only store what they are given, by the name of the field. */
export const fieldSetter =
  <State extends object>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, {payload}: PayloadAction<State[Field]>): void => {
    state[field] = payload;
  };
