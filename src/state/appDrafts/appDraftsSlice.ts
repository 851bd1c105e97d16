import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

import {type Tries} from '@/state/appDrafts/createOnce';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fulfilled} from '@/state/outcomes';

export type DraftRecord = {
  /** The user, the event, the kind and the target. Only an editor of the same opens the draft. */
  place: string;
  /** What it was begun on. A draft of something that has changed since is outdated. */
  start: unknown;
  content: unknown;
  /** What went to the back end without an answer. */
  tries?: Tries;
  /** The content is what was sent last. Without `tries` it has arrived. */
  isSent?: boolean;
};

/** What users have written and not saved yet. It outlives the app, but not the screen on which it is written. */
export type AppDraftsState = {drafts: Record<string, DraftRecord>};

const initialState: AppDraftsState = {drafts: {}};

/** Nobody else finds what a guest has written, so that ends with every exit. */
const isOf = (userid: number, {place}: DraftRecord) => [0, userid].includes(Number(place.split('/')[0]));

export const appDraftsSlice = createSlice({
  name: 'appDrafts',
  initialState,
  reducers: {
    keepDraft(state, {payload: {key, ...draft}}: PayloadAction<DraftRecord & {key: string}>) {
      state.drafts[key] = draft;
    },
    endDraft(state, {payload}: PayloadAction<string>) {
      delete state.drafts[payload];
    },
  },
  extraReducers: builder => {
    // Whom the back end signs out finds everything after the next sign-in, whoever has used the phone meanwhile.
    builder.addMatcher(fulfilled<LeaveOperation>('exitFromEvent'), (state, {meta}) => {
      const {isRefused, userid} = meta?.arg ?? {};
      if (isRefused) return state;
      if (userid === undefined) return initialState;
      return {drafts: Object.fromEntries(Object.entries(state.drafts).filter(([, draft]) => !isOf(userid, draft)))};
    });
  },
});

export const {keepDraft, endDraft} = appDraftsSlice.actions;
