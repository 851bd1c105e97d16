import {useCallback, useRef, useState} from 'react';

import {allOf, is} from '@/core/http/filter';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kHttpMethod, kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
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

async function fetchTriviaForm(formid: number): Promise<SurveyRecord | undefined> {
  const rows = await readTable<SurveyRecord>(
    ApiResourcesT.event_forms,
    {filter: allOf(ofEvent(), is('formid', formid))},
    'full',
  );
  return rows?.[0];
}

/** Who leads in the event's game: people, or teams. The lists are missing until they have come. */
export function useGamificationInfo() {
  const [board, setBoard] = useState<Board>({});
  const [leaderboardGroupList, setGroups] = useState<LeaderboardGroupRecord[]>();
  const [hasFailed, setFailed] = useState(false);
  const newest = useRef(0);

  const fetchLeaderboard = useCallback(async (grouped: boolean): Promise<void> => {
    const run = ++newest.current;
    setFailed(false);
    if (grouped) {
      const reply = await ask<{data: LeaderboardGroupRecord[]}>('leaderboard_grouped');
      if (run !== newest.current) return;
      const isAnswer = NetworkAPI.isValidResponse(reply, 'data');
      setFailed(!isAnswer);
      if (isAnswer) setGroups(reply.data);
      return;
    }
    const reply = await ask<LeaderboardReply>('leaderboard');
    if (run !== newest.current) return;
    const isAnswer = NetworkAPI.isValidResponse(reply, 'data');
    setFailed(!isAnswer);
    if (!isAnswer) return;
    const {data, userstats, resource} = reply;
    const isMissing = resource?.listed === false && !!userstats && 'userid' in userstats;
    setBoard({
      leaderboardList: data,
      selfUser: isMissing ? {...(userstats as LeaderboardEntryRecord), me: true} : undefined,
    });
  }, []);

  return {...board, leaderboardGroupList, hasFailed, fetchLeaderboard, fetchTriviaForm};
}
