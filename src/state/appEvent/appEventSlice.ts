/*
 * Holds the event that the app is inside, with its tabs, advertisements and other lists. Entering
 * an event stores its record without a stamp, `updateEventInitInfo` then brings the lists and a
 * stamped record, and leaving puts everything back to the start. A change of language or a sign-in
 * clears only the stamp, so the old content stays on hand until new content replaces it.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';

import {
  type AdRecord,
  type EventGuideRecord,
  type EventRecord,
  type InterestRecord,
  type MenuTabRecord,
  type ProductCategoryRecord,
  type UserCategoryRecord,
} from '@/core/records/eventRecords';
import {type fetchEventGuide, type updateLiveQnaAutoPublish} from '@/state/appEvent/appEventThunks';
import {updateCurrentLanguage} from '@/state/appSettings/appSettingsSlice';
import {signInAnswers} from '@/state/appUser/appUserSlice';
import {type updateEventInfo} from '@/state/appUser/signInOperations';
import {type LeaveOperation} from '@/state/exit/exitFromEvent';
import {fieldSetter} from '@/state/fieldSetter';
import {fulfilled} from '@/state/outcomes';
import {type SetUpPart, takeOver} from '@/state/takeOver';

/** The event that the app is inside. */
export type AppEventState = {
  insideEvent: boolean;
  eventInfo?: EventRecord;
  appTabs: MenuTabRecord[];
  appAds: AdRecord[];
  eventGuide: EventGuideRecord[];
  eventInterests: InterestRecord[];
  userCategories: UserCategoryRecord[];
  productCategories: ProductCategoryRecord[];
};

/**
 * Serves three times: as the first state, as what leaving an event returns to, and as an argument
 * of `takeOver`.
 */
const initialState: AppEventState = {
  insideEvent: false,
  appTabs: [],
  appAds: [],
  eventGuide: [],
  eventInterests: [],
  userCategories: [],
  productCategories: [],
};

/**
 * The names in the answer on the left, the state's fields on the right. `as const` keeps the exact
 * names for `EventInitInfo`, and `satisfies` rejects a field that the state lacks. Product
 * categories are not among them and have an action of their own.
 */
const INIT_LISTS = {
  tabs: 'appTabs',
  ads: 'appAds',
  interests: 'eventInterests',
  usercategories: 'userCategories',
  eventguide: 'eventGuide',
} as const satisfies Record<string, keyof AppEventState>;
export type EventInitInfo = SetUpPart<AppEventState, typeof INIT_LISTS> & {eventinfo?: EventRecord};

/**
 * The stamp says which content is stored, so it comes with that. Until then the event counts as new, also after a
 * restart: whoever signs in gets another menu than a guest, and another language has content of its own.
 */
export function withoutStamp(event: EventRecord): EventRecord {
  // Copies both levels and leaves the given event unchanged, since it may be the payload of an
  // action.
  return event.settings ? {...event, settings: {...event.settings, cachedon: ''}} : event;
}

/**
 * Shared by the plain action and the thunk's outcome. Without an event there is nothing to mark,
 * and the value is dropped.
 */
function setAutoPublish(state: AppEventState, {payload}: {payload: boolean}): void {
  if (state.eventInfo) state.eventInfo.isautopublish_qa = payload;
}

const set = fieldSetter<AppEventState>();

export const appEventSlice = createSlice({
  name: 'appEvent',
  initialState,
  reducers: {
    updateEventInitInfo(state, {payload}: PayloadAction<EventInitInfo>) {
      takeOver<AppEventState>(state, payload, INIT_LISTS, initialState);
      // The key decides, not the value: a payload without `eventinfo` keeps the event, one that
      // holds undefined under it removes it.
      if (Object.hasOwn(payload, 'eventinfo')) state.eventInfo = payload.eventinfo;
    },
    updateProductCategories: set('productCategories'),
    updateIsAutoPublishQA: (state, action: PayloadAction<boolean>) => setAutoPublish(state, action),
  },
  extraReducers: builder => {
    // The set-up lists are left alone by the matchers for entering, language and sign-in; of these
    // lists only the event guide has a matcher of its own.
    builder
      .addMatcher(fulfilled<LeaveOperation>('exitFromEvent'), () => initialState)
      .addMatcher(fulfilled<typeof updateEventInfo>('updateEventInfo'), (state, {payload}) => {
        state.insideEvent = true;
        state.eventInfo = withoutStamp(payload.event);
      })
      .addMatcher(updateCurrentLanguage.match, state => {
        if (state.eventInfo) state.eventInfo = withoutStamp(state.eventInfo);
      })
      .addMatcher(signInAnswers, (state, {payload}) => {
        // An answer that carries an `emailToken` leaves the stamp as it is; the other sign-in
        // answers clear it.
        if (state.eventInfo && !('emailToken' in payload)) state.eventInfo = withoutStamp(state.eventInfo);
      })
      .addMatcher(fulfilled<typeof fetchEventGuide>('appEvent/fetchEventGuide'), set('eventGuide'))
      .addMatcher(fulfilled<typeof updateLiveQnaAutoPublish>('appEvent/updateLiveQnaAutoPublish'), setAutoPublish);
  },
});

export const {updateEventInitInfo, updateProductCategories, updateIsAutoPublishQA} = appEventSlice.actions;
