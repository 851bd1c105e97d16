import {Common} from '@/core/common/Common';
import {parseJson} from '@/core/common/parseJson';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, atLeast, is, isIn} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type SessionUserInfoRecord} from '@/core/records/checkinRecords';
import {type SessionRecord} from '@/core/records/contentRecords';
import {type ItineraryItemRecord, type RsvpStatusRecord} from '@/core/records/userRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {answerOrder} from '@/state/answerOrder';
import {createOnce, type NewThing, type Tries} from '@/state/appDrafts/createOnce';
import {updateMyItinerary, updateMyRsvps} from '@/state/appUser/appUserSlice';
import {logGamification} from '@/state/gamification/logGamification';
import {isTaken} from '@/state/operations/showError';
import {
  getCommon,
  ofEvent,
  ofUser,
  readResource,
  readTable,
  resourceOf,
  rowsOf,
  runScript,
  writeRow,
  writeTable,
} from '@/state/requests';
import {store} from '@/state/store';

/** `id` is 0 when the back end refused, and -1 when the user's ticket has no places left. */
type RsvpRow = RsvpStatusRecord & {id: number};

/** The user's places in all sessions, and how full the asked one is. */
export type SessionRsvpStatus = {
  results: Record<string, RsvpStatusRecord>;
  count: number;
  waitlistmode: boolean;
};

type Refusal = {code?: string; resource?: {starttime?: string; endtime?: string}};

function refusalText({code, resource}: Refusal): string {
  const texts = LanguageText.dynamic;
  const localTime = (utcTime?: string) => (utcTime ? Common.toLocalDateTime(utcTime, 'lll') : '');
  switch (code) {
    case undefined:
      return texts.kSomethingWentWrongMsg;
    case 'rsvp_not_allowed':
      return texts.kRSVPOverlaping;
    case 'session_seat_full':
      return texts.kRSVPFull;
    case 'not_rsvp_session':
      return texts.kErrorWhileUpdating;
    case 'single_rsvp_per_track':
      return texts.kRSVPRestrictedTrack;
    case 'session_rsvp_window_unavailable':
      return fillText(texts.kRSVPWindowUnavailable, {
        STARTTIME: localTime(resource?.starttime),
        ENDTIME: localTime(resource?.endtime),
      });
    case 'max_ticket_rsvp_limit_reached':
      return texts.kRSVPTicketMaxLimitReached;
    default:
      return texts.kAlreadyRSVPd;
  }
}

/** The back end writes the reason as JSON text whose quotation marks are HTML entities. */
function refusalIn(reply: unknown): Refusal {
  const failure = NetworkAPI.getErrorFromResponse(reply);
  const message = typeof failure === 'object' ? failure.message : failure;
  return parseJson<Refusal>(String(message ?? '').replaceAll('&quot;', '"')) ?? {};
}

const mineIn = (sessionid: number) => allOf(ofEvent(), is('sessionid', sessionid), ofUser());

/** For changes whose answer got lost: the back end can have made them all the same. */
const readMyRsvps = (sessionid: number) =>
  readTable<RsvpRow>(ApiResourcesT.session_rsvp, {fields: 'id,isrsvp', filter: mineIn(sessionid)}, 'full');

/** Asks for a place in the session. A refusal is told to the user here. */
export async function rsvpToSession(sessionid: number): Promise<RsvpRow> {
  const row = {eventid: EVENT_CONSTANTS.eventid, appuserid: NetworkAPI.userAccess.userId, sessionid, isrsvp: 1};
  const body = {resource: [row]};
  const reply = await writeTable<RsvpRow>(
    kHttpMethod.POST,
    ApiResourcesT.session_rsvp,
    body,
    'full',
    '?fields=id,isrsvp',
  );
  const refusal = refusalIn(reply);
  const [place] = rowsOf(reply) ?? (refusal.code ? undefined : await readMyRsvps(sessionid)) ?? [];
  if (place) return {id: place.id, isrsvp: Boolean(place.isrsvp)};

  SKToastMsg.showToast({title: refusalText(refusal), type: 'error'});
  return {id: refusal.code === 'max_ticket_rsvp_limit_reached' ? -1 : 0, isrsvp: false};
}

export async function cancelMyRSVP(sessionid: number): Promise<boolean> {
  const body = {filter: mineIn(sessionid)};
  const reply = await writeTable(kHttpMethod.DELETE, ApiResourcesT.session_rsvp, body, 'nav');
  return NetworkAPI.isValidResponse(reply, null) || (await readMyRsvps(sessionid))?.length === 0;
}

/** Gives the user's place in a session back, or the one on its waiting list. */
export async function leaveSession(sessionid: number): Promise<boolean> {
  if (!(await cancelMyRSVP(sessionid))) return false;
  const {[sessionid]: _left, ...others} = store.getState().appUser.myRsvps;
  store.dispatch(updateMyRsvps(others));
  return true;
}

export async function checkRSVPstatus(sessionid: number): Promise<SessionRsvpStatus | undefined> {
  const service = kRequestType.COMMONGET;
  const status = await readResource<SessionRsvpStatus>(service, ApiResourcesT.session_rsvp, {sessionid}, 'full');
  return status?.results && status;
}

/** What the back end knows of the user and the session; `formid` names the form that rates it. */
export async function fetchSessionUserInfo(
  sessionid: number,
  formid: number | undefined,
): Promise<SessionUserInfoRecord | undefined> {
  return resourceOf(
    await getCommon<{resource: SessionUserInfoRecord}>(ApiResourcesT.session_user_info, {sessionid, formid}),
  );
}

/** Changes a row with all that follows from that, and tells the user if that is refused. `name` says what it is. */
async function patchCommon(resource: ApiResource, id: number, changes: object, name: string): Promise<boolean> {
  const path = {[resource]: id};
  const reply = await NetworkAPI.request(kHttpMethod.PATCH, kRequestType.COMMONPATCH, path, changes, 'none');
  return isTaken(reply, Common.composeNotFoundText(name).title, 'success');
}

/** What speakers and organisers can change of a session. */
export type SessionContent = Pick<
  SessionRecord,
  | 'title'
  | 'description'
  | 'videolink'
  | 'additionalvideo1'
  | 'additionalvideo2'
  | 'additionalvideo3'
  | 'additionalvideo4'
  | 'file1'
  | 'file2'
  | 'file3'
  | 'file4'
  | 'file5'
>;

/** What is empty is taken away. */
export function patchSession(sessionid: number, content: Partial<SessionContent>): Promise<boolean> {
  const values = Object.entries(content).map(([name, value]) => [name, value || null]);
  const changes = {sessionid, ...Object.fromEntries(values)};
  return patchCommon(ApiResourcesT.session, sessionid, changes, LanguageText.dynamic.kSessionText);
}

/** The shop's codes of the tickets whose ids are given, joined by commas. Nothing when the back end gave no answer. */
export function fetchTicketCodes(ids: string) {
  const filter = allOf(ofEvent(), isIn('id', ids.split(',').map(Number)));
  return readTable<{tickecode: string}>(ApiResourcesT.tickets, {fields: 'tickecode', filter});
}

const itineraryTurn = answerOrder();

/** Loads the user's itinerary into the state. Nothing when no answer came: then the former one stays. */
export async function fetchMyItinerary(fullHud = false): Promise<true | undefined> {
  const isLatest = itineraryTurn();
  const hud = fullHud ? 'full' : 'nav';
  const items = rowsOf(await getCommon<{resource: ItineraryItemRecord[]}>(ApiResourcesT.myItinerary, {}, hud));
  if (items && isLatest()) store.dispatch(updateMyItinerary(items));
  return items && true;
}

/** Has the user's agenda written as a PDF and gives its path on the server. */
export async function downloadMyAgenda(): Promise<string | undefined> {
  const reply = await runScript<{success: number; resource: {pdfname: string} | null}>(
    kRequestType.CUSTOMSCRIPT,
    null,
    {type: 'downloadschedules'},
    'none',
  );
  return NetworkAPI.isValidResponse(reply) && reply.success ? reply.resource?.pdfname : undefined;
}

// What happens in a session

type NewQuestion = {
  sessionid: number;
  question: string;
  /** Left out for an anonymous question. */
  questionedby?: number;
  eventid: number;
};

export const newQuestion: NewThing<NewQuestion, NewQuestion, true> = {
  async create(row) {
    const reply = await writeRow(kHttpMethod.POST, ApiResourcesT.live_qa, row, 'nav');
    return NetworkAPI.isValidResponse(reply) || undefined;
  },
  fetchSince({sessionid}, since) {
    const filter = allOf(ofEvent(), is('sessionid', sessionid), atLeast('createdon', since));
    return readTable<NewQuestion>(ApiResourcesT.live_qa, {filter, fields: 'question,questionedby'});
  },
  isSame: ({question, questionedby}, row) =>
    question === row.question && (questionedby || undefined) === row.questionedby,
};

/** Tells whether the back end has the question. */
export async function createLivaQnaPost(row: NewQuestion, former?: Tries): Promise<boolean> {
  if (!(await createOnce(newQuestion, row, former))) return false;
  logGamification('liveqaask');
  if (!NetworkAPI.userAccess.userIsAdmin) {
    SKToastMsg.showToast({title: LanguageText.dynamic.kQuestionPosted, type: 'success'});
  }
  return true;
}

/** Pins a live question, or shows it to everybody. */
export const moderateQuestion = (qaid: number, change: {isimportant: boolean} | {ispublished: true}) =>
  patchCommon(ApiResourcesT.live_qa, qaid, change, LanguageText.dynamic.kQuestion);
