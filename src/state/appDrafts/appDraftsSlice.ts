import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

import {type Tries} from '@/state/appDrafts/createOnce';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fulfilled} from '@/state/outcomes';

export type DraftRecord = {
  /** The user, the event, the kind and the target. Only an editor of the same opens the draft. */
  place: string;
  /** What was stored when it was begun. It shows which fields somebody else has changed since. */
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

/**
 * Whoever leaves an event gives up what they have written there, but not what they have sent: without an answer it waits
 * for their return, as leads do. A guest does not return, so nothing of theirs outlives an exit.
 */
function isGivenUpBy(userid: number, {place, tries}: DraftRecord): boolean {
  const writer = Number(place.split('/')[0]);
  return writer === 0 || (writer === userid && !tries);
}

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
      const kept = Object.entries(state.drafts).filter(([, draft]) => !isGivenUpBy(userid, draft));
      return {drafts: Object.fromEntries(kept)};
    });
  },
});

export const {keepDraft, endDraft} = appDraftsSlice.actions;
