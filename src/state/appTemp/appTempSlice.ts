/*
 * Keeps the short-lived state of the app: splash, loading flags, chosen menu, filters by screen,
 * AI chat, meetings and printer. Screens change it through the exported actions, while the
 * matchers at the end react to finished operations, which they find by name. The chat is the one
 * part that is rebuilt on the way in: its rows go through parseJson and readAnswer before they are
 * stored. When exitFromEvent finishes, the whole slice goes back to its first state, filters and
 * chat included.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

import {parseJson} from '@/core/common/parseJson';
import {english} from '@/core/language/english';
import {
  type AIChatLogRecord,
  type AIReplyRecord,
  type FilterGroupRecord,
  type PipInfoRecord,
  type PublicMeetingsRecord,
  type SunmiPOSRecord,
} from '@/core/records/deviceRecords';
import {type clearAIChatLogs, type fetchAIChatLogs, type fetchPublicMeetings} from '@/state/appTemp/appTempThunks';
import {readAnswer} from '@/state/appTemp/readAnswer';
import {type updateEventInfo} from '@/state/appUser/signInOperations';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fieldSetter} from '@/state/fieldSetter';
import {fulfilled} from '@/state/outcomes';

type AppTempLoading = {navShimmer: boolean; createSocialPost: boolean};

/** The state of one launch. It is never saved. */
export type AppTempState = {
  showSplash: boolean;
  loading: AppTempLoading;
  selectedMenu: {tabid: number; type: string};
  /** By screen. */
  filterList: Record<string, FilterGroupRecord[]>;
  aiChatLogs: AIChatLogRecord[];
  pipInfo?: PipInfoRecord;
  publicMeetings?: PublicMeetingsRecord;
  /** Absent when the device has no printer of its own. */
  sunmiPOS?: SunmiPOSRecord;
};

/** A group as callers hand it over: what is missing stays as it was, or becomes empty. */
export type FilterGroupUpdate = Partial<FilterGroupRecord> & {order: number};

/** A prompt and its answer, a JSON text, as the back end keeps them. */
export type AIChatLogRow = {prompt: string; response: string};

/**
 * Read once when the module loads, so the titles in the first state are the English ones. The
 * options also carry the name of their text in `text`.
 */
const {kTagsText, kAllPosts, kSortByTrending, kSortByMostLiked, kSortByMostCommented} = english.dynamic;

/**
 * Serves both as the start and as the state after leaving an event, so whatever a fresh launch
 * needs has to be set here. The splash is on again after a reset.
 */
const initialState: AppTempState = {
  showSplash: true,
  loading: {navShimmer: false, createSocialPost: false},
  selectedMenu: {tabid: 0, type: 'home'},
  filterList: {
    exhibitor: [],
    suggested: [],
    attendee: [],
    myleads: [],
    sponsor: [],
    product: [],
    social: [{order: 1, key: 'kTagsText', title: kTagsText, data: [], usetags: []}],
    community: [
      {
        order: 1,
        title: '',
        type: 'dropdown',
        defaultSelectedKey: 'all',
        data: [
          {key: 'all', value: kAllPosts, text: 'kAllPosts', selected: true},
          {key: 'trend', value: kSortByTrending, text: 'kSortByTrending'},
          {key: 'most_like', value: kSortByMostLiked, text: 'kSortByMostLiked'},
          {key: 'most_comment', value: kSortByMostCommented, text: 'kSortByMostCommented'},
        ],
      },
      {order: 2, key: 'kTagsText', title: kTagsText, data: [], usetags: []},
    ],
  },
  aiChatLogs: [],
};

/**
 * Finds the group by its `order`, not by key or title, and changes it in place. In a group that
 * exists, only `usetags` and `data` can change; a new title or type is ignored.
 */
function mergeFilterGroup(groups: FilterGroupRecord[], update: FilterGroupUpdate): void {
  const group = groups.find(({order}) => order === update.order);
  if (!group) {
    // A new group needs a title that is not empty, and data, though the list may be empty. A group
    // titled '' can therefore come in only through the first state or with `force`.
    if (update.title && update.data) groups.push(update as FilterGroupRecord);
    return;
  }
  if (update.usetags) group.usetags = update.usetags;
  if (update.data) {
    // The chosen keys have to be collected before `data` is overwritten. `delete` answers true
    // only the first time, so with 'trend' chosen before, new options all, trend, trend get the
    // mark on the first trend alone. A chosen key that the new options lack is forgotten, and an
    // option that arrives selected stays so.
    const selected = new Set(group.data.filter(option => option.selected).map(({key}) => key));
    // Each chosen key marks the first option of that name.
    group.data = update.data.map(option => (selected.delete(option.key) ? {...option, selected: true} : option));
  }
}

const set = fieldSetter<AppTempState>();

export const appTempSlice = createSlice({
  name: 'appTemp',
  initialState,
  reducers: {
    setShowSplash: set('showSplash'),
    setPipInfo: set('pipInfo'),
    setSelectedMenu: set('selectedMenu'),
    setNavShimmer(state, {payload}: PayloadAction<boolean>) {
      state.loading.navShimmer = payload;
    },
    updateTempLoadingState(state, {payload}: PayloadAction<Partial<AppTempLoading>>) {
      Object.assign(state.loading, payload);
    },
    updateFilter(
      state,
      {
        payload: {key, value, force},
      }: PayloadAction<{key: string | number; value: FilterGroupUpdate[]; force?: boolean}>,
    ) {
      // With `force` nothing of the old list survives, neither groups nor chosen options. Title
      // and data are filled in here because callers may leave them out.
      if (force) {
        state.filterList[key] = value.map(group => ({...group, title: group.title ?? '', data: group.data ?? []}));
        return;
      }
      // A screen without a list gets an empty one first, which stays even when no group qualifies
      // to be added.
      const groups = (state.filterList[key] ??= []);
      // Groups are merged one after the other, so a second one with the same `order` is merged
      // into the first.
      value.forEach(group => mergeFilterGroup(groups, group));
    },
    addToAILogs(state, {payload}: PayloadAction<AIChatLogRecord>) {
      state.aiChatLogs.push(payload);
    },
    setSunmiPOS: set('sunmiPOS'),
  },
  extraReducers: builder => {
    builder
      .addMatcher(fulfilled<LeaveOperation>('exitFromEvent'), () => initialState)
      .addMatcher(fulfilled<typeof updateEventInfo>('updateEventInfo'), (state, {payload}) => {
        state.showSplash = payload.splash;
      })
      .addMatcher(fulfilled<typeof fetchPublicMeetings>('appTemp/fetchPublicMeetings'), (state, {payload}) => {
        state.publicMeetings = payload ?? undefined;
      })
      .addMatcher(fulfilled<typeof fetchAIChatLogs>('appTemp/fetchAIChatLogs'), (state, {payload}) => {
        // A readable row becomes two entries, the prompt and then the answer; an unreadable one is
        // dropped with its prompt. Three rows, one of them broken, give four entries. The list is
        // replaced, so entries from addToAILogs stay only if the back end returns them too.
        state.aiChatLogs = payload.flatMap(({prompt, response}): AIChatLogRecord[] => {
          const answer = parseJson<AIReplyRecord>(response);
          return answer
            ? [
                {type: 'user', data: prompt},
                {type: 'assistant', data: readAnswer(answer)},
              ]
            : [];
        });
      })
      .addMatcher(fulfilled<typeof clearAIChatLogs>('appTemp/clearAIChatLogs'), state => {
        state.aiChatLogs = [];
      });
  },
});

export const {
  setShowSplash,
  setPipInfo,
  setSelectedMenu,
  setNavShimmer,
  updateTempLoadingState,
  updateFilter,
  addToAILogs,
  setSunmiPOS,
} = appTempSlice.actions;
