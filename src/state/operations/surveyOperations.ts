import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, is, isIn, word} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {type ApiResource, ApiResourcesT} from '@/core/http/resources';
import {type HudMode} from '@/core/records/apiRecords';
import {type Declared} from '@/core/records/columns';
import {
  type GamificationChallengeRecord,
  type GamificationLogRecord,
  type SurveyRecord,
} from '@/core/records/contentRecords';
import {type FormResponseRecord} from '@/core/records/formRecords';
import {
  type LeaderboardEntryRecord,
  type LeaderboardGroupRecord,
  type QuestReplyRecord,
} from '@/core/records/questRecords';
import {Hud} from '@/core/ui/Hud';
import {type ChallengeReply, completedChallenge} from '@/state/gamification/completedChallenge';
import {logGamification} from '@/state/gamification/logGamification';
import {ofEvent, ofUser, readTable, runScript, writeRow, writeTable} from '@/state/requests';
import {showError, showNoAnswer} from './showError';

// Ratings

/** `wasTried` tells that a rating was sent before and got no answer. */
type Rated = {sessionid?: number; meetingid?: number; wasTried: boolean};

async function rate(table: ApiResource, {sessionid, meetingid, wasTried}: Rated, columns: object): Promise<boolean> {
  const {eventid} = EVENT_CONSTANTS;
  const resource = {sessionid, meetingid, ...columns, eventid, appuserid: NetworkAPI.userAccess.userId};
  const ofRated = meetingid ? is('meetingid', meetingid) : is('sessionid', sessionid ?? 0);
  const find = () => readTable<{id: number}>(table, {filter: allOf(ofRated, ofEvent(), ofUser()), fields: 'id'});
  // When only the answer got lost, a second try would count twice.
  const earlier = wasTried ? await find() : [];
  if (!earlier || earlier.length > 0) return Boolean(earlier);
  if (NetworkAPI.isValidResponse(await writeTable(kHttpMethod.POST, table, {resource}, 'nav'))) return true;
  return Boolean((await find())?.length);
}

export async function submitSessionRating(
  sessionid: number,
  sessionratingformid: number,
  response: FormResponseRecord,
  wasTried = false,
): Promise<boolean> {
  const isRated = await rate(ApiResourcesT.sessionratings, {sessionid, wasTried}, {sessionratingformid, response});
  if (isRated) logGamification('ratesession');
  return isRated;
}

/** `sessionid` names a meeting table, `meetingid` a personal meeting. */
export function submitMeetingRating(
  meetingratingformid: number,
  response: FormResponseRecord,
  sessionid?: number,
  meetingid?: number,
  wasTried = false,
): Promise<boolean> {
  return rate(ApiResourcesT.meetingrating, {sessionid, meetingid, wasTried}, {meetingratingformid, response});
}

/** The user's rating of a meeting: null for none yet, and undefined when the back end did not tell. */
export async function fetchMeetingRatingResponse(
  id: number,
  kind: 'personal' | 'table',
): Promise<{id: number} | null | undefined> {
  const ofMeeting = is(kind === 'personal' ? 'meetingid' : 'sessionid', id);
  const rows = await readTable<{id: number}>(ApiResourcesT.meetingrating, {
    filter: allOf(ofMeeting, ofEvent(), ofUser()),
    fields: 'id',
  });
  return rows && (rows[0] ?? null);
}

// Forms and surveys

type FormNumber = number | string;

const myAnswers = (formid: number, formnumber: FormNumber) =>
  allOf(ofEvent(), ofUser(), is('formid', formid), is('formnumber', Number(formnumber) || formnumber));

/** What the user has answered before: null for nothing yet, and undefined when the back end did not tell. */
export async function fetchSurveyResponse(
  formid: number,
  formnumber: FormNumber,
  hud?: HudMode,
): Promise<{responses: FormResponseRecord} | null | undefined> {
  const query = {fields: 'responses', filter: myAnswers(formid, formnumber)};
  const rows = await readTable<{responses: FormResponseRecord}>(ApiResourcesT.survey_response, query, hud);
  return rows && (rows[0] ?? null);
}

/** Sends the answers behind a busy layer, which stays until a quiz's points have been shown. */
export async function submitSurvey(
  responses: FormResponseRecord,
  formid: number,
  formnumber: FormNumber,
  type: 'survey' | 'trivia',
  isUpdate: boolean,
): Promise<boolean> {
  Hud.showHud();
  const table = ApiResourcesT.survey_response;
  const row = {appuserid: NetworkAPI.userAccess.userId, formid, formnumber, type, responses};
  const change = {resource: [{responses}], filter: myAnswers(formid, formnumber)};
  const reply = isUpdate
    ? await writeTable(kHttpMethod.PATCH, table, change, 'none')
    : await writeRow(kHttpMethod.POST, table, row, 'none');
  // The back end can have taken them though its answer was lost, and then refuses them when they come again.
  const isSaved =
    NetworkAPI.isValidResponse(reply, null) ||
    (await fetchSurveyResponse(formid, formnumber, 'none'))?.responses === responses;
  if (!isSaved) {
    const failure = NetworkAPI.getErrorFromResponse(reply);
    const title = typeof failure === 'object' && failure.message;
    if (title) showError(title);
    else showNoAnswer();
  } else if (type === 'trivia') {
    await new Promise<void>(done => logGamification('trivia', formid, undefined, undefined, done));
  } else {
    logGamification('survey');
  }
  Hud.hideHud();
  return isSaved;
}

// Quests

/**
 * The answers given so far by the user or the user's team.
 *
 * @param myteams ids joined by ",", like `mygroups`
 */
export async function fetchQuestResponse(
  questid: number,
  myteams?: string,
  mygroups?: string,
): Promise<QuestReplyRecord | undefined> {
  const reply = await NetworkAPI.request<QuestReplyRecord>(
    kHttpMethod.GET,
    kRequestType.INSIGHTS,
    {[ApiResourcesT.gamification_quest_response]: null},
    {
      // The back end knows whose answers count for the user.
      filter: allOf(ofEvent(), is('questid', questid), isIn('userid', [word(':USER_ID')])),
      fields: 'id,challengeid,questid,response,isverified,addedon,updatedon',
      questid,
      myteams,
      mygroups,
    },
    'full',
  );
  return NetworkAPI.isValidResponse(reply) && Array.isArray(reply.resource) ? reply : undefined;
}

/** Answers a task of a quest. Gives what it earned, or false when it is not completed by that. */
export async function submitQuestResponse(
  challenge: Pick<GamificationChallengeRecord, 'id'> & {challengeidfk?: number | null},
  response: string,
  myteams?: string,
  mygroups?: string,
): Promise<GamificationLogRecord | false> {
  const reply = await runScript<ChallengeReply>(
    kRequestType.GAMIFICATION,
    ApiResourcesT.submit_quest,
    {
      userid: NetworkAPI.userAccess.userId,
      questid: challenge.challengeidfk ?? 0,
      challengeid: challenge.id,
      response,
      mygroups,
      myteams,
    },
    'full',
  );
  return completedChallenge(reply);
}

type Board = {leaderboardList?: LeaderboardEntryRecord[]; selfUser?: LeaderboardEntryRecord};

type LeaderboardReply = {
  data: LeaderboardEntryRecord[];
  userstats?: LeaderboardEntryRecord | Record<string, never>;
  resource?: {listed?: boolean};
};

const askBoard = <Reply extends Declared<Reply>>(resource: 'leaderboard' | 'leaderboard_grouped') =>
  runScript<Reply>(kRequestType.GAMIFICATION, resource, {userid: NetworkAPI.userAccess.userId}, 'none');

export async function fetchTriviaForm(formid: number): Promise<SurveyRecord | undefined> {
  const rows = await readTable<SurveyRecord>(
    ApiResourcesT.event_forms,
    {filter: allOf(ofEvent(), is('formid', formid))},
    'full',
  );
  return rows?.[0];
}

export async function fetchPeopleBoard(): Promise<Board | undefined> {
  const reply = await askBoard<LeaderboardReply>('leaderboard');
  if (!NetworkAPI.isValidResponse(reply, 'data')) return undefined;
  const {data, userstats, resource} = reply;
  const isMissing = resource?.listed === false && !!userstats && 'userid' in userstats;
  return {
    leaderboardList: data,
    selfUser: isMissing ? {...(userstats as LeaderboardEntryRecord), me: true} : undefined,
  };
}

export async function fetchTeamBoard(): Promise<LeaderboardGroupRecord[] | undefined> {
  const reply = await askBoard<{data: LeaderboardGroupRecord[]}>('leaderboard_grouped');
  return NetworkAPI.isValidResponse(reply, 'data') ? reply.data : undefined;
}
