import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {useAnswer} from '@/core/http/useAnswer';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {type ApiErrorRecord} from '@/core/records/apiRecords';
import {type Declared} from '@/core/records/columns';
import {type SurveyRecord} from '@/core/records/contentRecords';
import {type LeaderboardEntryRecord, type LeaderboardGroupRecord} from '@/core/records/questRecords';
import {ofEvent, readTable} from '@/state/requests';

type Board = {leaderboardList?: LeaderboardEntryRecord[]; selfUser?: LeaderboardEntryRecord};

type LeaderboardReply = {
  data: LeaderboardEntryRecord[];
  userstats?: LeaderboardEntryRecord | Record<string, never>;
  resource?: {listed?: boolean};
};

const ask = <Reply extends Declared<Reply>>(resource: 'leaderboard' | 'leaderboard_grouped') =>
  NetworkAPI.request(
    kHttpMethod.POST,
    kRequestType.GAMIFICATION,
    {[resource]: null},
    {userid: NetworkAPI.userAccess.userId},
    'none',
  ) as Promise<Reply | ApiErrorRecord>;

export async function fetchTriviaForm(formid: number): Promise<SurveyRecord | undefined> {
  const rows = await readTable<SurveyRecord>(
    ApiResourcesT.event_forms,
    {filter: allOf(ofEvent(), is('formid', formid))},
    'full',
  );
  return rows?.[0];
}

async function fetchPeople(): Promise<Board | undefined> {
  const reply = await ask<LeaderboardReply>('leaderboard');
  if (!NetworkAPI.isValidResponse(reply, 'data')) return undefined;
  const {data, userstats, resource} = reply;
  const isMissing = resource?.listed === false && !!userstats && 'userid' in userstats;
  return {
    leaderboardList: data,
    selfUser: isMissing ? {...(userstats as LeaderboardEntryRecord), me: true} : undefined,
  };
}

async function fetchTeams(): Promise<LeaderboardGroupRecord[] | undefined> {
  const reply = await ask<{data: LeaderboardGroupRecord[]}>('leaderboard_grouped');
  return NetworkAPI.isValidResponse(reply, 'data') ? reply.data : undefined;
}

/** Who leads in the event's game: people, or teams. The lists are missing until they have come. */
export function useGamificationInfo(grouped: boolean) {
  const hasFocus = useScreenFocus();
  const people = useAnswer(hasFocus && !grouped && fetchPeople, []);
  const teams = useAnswer(hasFocus && grouped && fetchTeams, []);
  const {hasFailed, ask: fetchLeaderboard} = grouped ? teams : people;
  return {...people.value, leaderboardGroupList: teams.value, hasFailed, fetchLeaderboard};
}
