/*
 * Opens a piece of the event by its kind and id. The table `contents` pairs each kind with its
 * opener and, for most, a lookup that tells whether the device already has the item. openContent
 * waits for the end of the set-up only when that lookup finds nothing, and then runs the opener
 * either way. Openers therefore look the item up again themselves or leave that to their screen,
 * and what is still missing ends in a toast or in nothing.
 */
import {openSessionWithId} from '@/app/services/openSessionWithId';
import {setUpEnd} from '@/app/setup/setUpEnd';
import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type RootScreens} from '@/core/navigation/routes';
import {findRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {
  selSessionById,
  selSpeakerById,
  selSurveyById,
  selSurveyByIds,
  selTabidForNewsId,
} from '@/state/appOther/appOtherSelectors';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {hasYetToStart, isChallengeFor} from '@/state/appOther/assignment';
import {fetchMyMeetings} from '@/state/appUser/appUserThunks';
import {type RootState, store} from '@/state/store';

/** Opens the survey, or tells the user why not: whoever asks for it, from a list, a push or a link. */
export function openSurveyWithId(id: number): void {
  const {kSurveyNotFoundText, kSurveyResponded, kClosed} = LanguageText.dynamic;
  const [survey] = selSurveyByIds(store.getState(), {ids: `${id}`});
  // The end date is looked at before the answers, so a closed survey is called closed even to
  // someone who has taken it. One already taken opens again only if it may be edited.
  if (!survey) SKToastMsg.showToast({title: kSurveyNotFoundText, type: 'error'});
  else if (Common.isDateInPast(survey.settingsjson?.enddate)) {
    SKToastMsg.showToast({title: Common.parseCurrentLanguageContent(survey.formname), subtitle: kClosed});
  } else if (survey.surveytaken && !survey.allowedit) {
    SKToastMsg.showToast({title: kSurveyResponded, type: 'success'});
  } else {
    // Those of a session don't need the menu.
    NavigationUtil.push('SurveyDetails', {survey, type: 'survey', ignoreAccess: !!survey.sessionid});
  }
}

/** Opens the news item, or tells the user that it is gone. */
export function openNewsWithId(id: number): void {
  // The tab is needed for the page and also shows that the item still exists.
  const apptabid = selTabidForNewsId(store.getState(), {id});
  if (apptabid) NavigationUtil.push('NewsDetail', {apptabid, id});
  else SKToastMsg.showToast({title: LanguageText.dynamic.kNewsDeleted, type: 'error'});
}

function openSpeaker(id: number): void {
  const speakerDetails = selSpeakerById(store.getState(), {id});
  if (speakerDetails) NavigationUtil.push('SingleSpeaker', {speakerDetails});
}

const selChallengeById = ({appOther}: RootState, {id}: {id: number}) =>
  appOther.gamification.find(challenge => challenge.id === id);

function openQuest(id: number): void {
  const state = store.getState();
  const quest = selChallengeById(state, {id});
  if (!quest) return;
  const {kAccessDeniedDesc, kChallengeNotStarted} = LanguageText.dynamic;
  // Who may take part is settled first, so that outsiders aren't told to wait for a start that
  // isn't theirs.
  if (!isChallengeFor(quest, state.appUser.userInfo)) SKToastMsg.showToast({title: kAccessDeniedDesc});
  else if (hasYetToStart(quest)) SKToastMsg.showToast({title: kChallengeNotStarted});
  else NavigationUtil.push('GamificationQuest', {quest});
}

/** The meeting may be newer than what the device knows. */
async function openMeeting(id: number): Promise<void> {
  // Both fetches end before the page opens, so that it can find a meeting made moments ago.
  await store.dispatch(fetchMyMeetings());
  const apptabid = Number(EVENT_CONSTANTS.meetingTabId);
  // A tab id that is missing, 0 or not a number is falsy here, and the schedule isn't fetched.
  if (apptabid) await store.dispatch(fetchSchedules({apptabid}));
  NavigationUtil.push('MeetingDetails', {id});
}

type Content = {
  screen: keyof RootScreens;
  open: (id: number) => void | Promise<void>;
  /** Where the event's set-up brings it. */
  find?: (state: RootState, args: {id: number}) => unknown;
};

/**
 * `satisfies` checks each entry but keeps the exact keys, from which ContentKind is made. A kind
 * added here is at once accepted by isContentKind, and so can be opened by a push.
 */
const contents = {
  session: {screen: 'ScheduleDetails', open: openSessionWithId, find: selSessionById},
  speaker: {screen: 'SingleSpeaker', open: openSpeaker, find: selSpeakerById},
  exhibitor: {
    screen: 'ExhibitorDetails',
    open: id => NavigationUtil.push('ExhibitorDetails', {id}),
    // Exhibitors and sponsors are looked up in storage, not in the state.
    find: (_state, {id}) => findRow(ExhibitorModel, id),
  },
  sponsor: {
    screen: 'SponsorDetails',
    open: id => NavigationUtil.push('SponsorDetails', {id}),
    find: (_state, {id}) => findRow(SponsorModel, id),
  },
  news: {screen: 'NewsDetail', open: openNewsWithId, find: selTabidForNewsId},
  survey: {screen: 'SurveyDetails', open: openSurveyWithId, find: selSurveyById},
  quest: {screen: 'GamificationQuest', open: openQuest, find: selChallengeById},
  community: {screen: 'CommunityDetails', open: id => NavigationUtil.push('CommunityDetails', {id})},
  meeting: {screen: 'MeetingDetails', open: openMeeting},
} as const satisfies Record<string, Content>;

type ContentKind = keyof typeof contents;

/**
 * Looks at own keys only; with `in`, a name such as "toString" would pass for a kind.
 */
export const isContentKind = (kind: string): kind is ContentKind => Object.hasOwn(contents, kind);

/** Opens something of the event that a push or a link names, also while the event's set-up is still bringing it. */
export async function openContent(kind: ContentKind, id: number): Promise<void> {
  // Widened to Content because some entries have no `find`, which the exact type wouldn't let us
  // read.
  const {open, find}: Content = contents[kind];
  // A session named by a push at start-up may not be there yet: the wait lets the set-up bring it,
  // and the opener then reads the state afresh. Kinds without a lookup open without waiting.
  if (find && !find(store.getState(), {id})) await setUpEnd();
  await open(id);
}
