import {type Flag, type GamificationLogRecord} from './contentRecords';

/** The answer to one task of a quest. */
export type QuestResponseRecord = {
  id: number;
  /** The task. */
  challengeid: number;
  questid: number;
  response: string;
  isverified: Flag;
  addedon: string;
  updatedon: string;
};

export type QuestReplyRecord = {
  resource: QuestResponseRecord[];
  data?: {
    /** Present once somebody has won. */
    result?: {ids?: string};
    teamid?: number;
    teams?: {teamid: number; teamname: string}[];
    teammembers?: number[];
    pointlogs?: (Omit<GamificationLogRecord, 'sessioncounter'> & {userid: number})[];
  };
  result?: unknown;
};

/** A place on the leaderboard. */
export type LeaderboardEntryRecord = {userid: number; ranking: number; points: number; me?: Flag};

/** A team's place on the leaderboard; `primarycategory` is the user category that its members share. */
export type LeaderboardGroupRecord = {
  rank: number;
  primarycategory: number | string;
  teamname: string;
  totalpoints: number;
  users: {userid: number; totalpoints: number}[];
};
