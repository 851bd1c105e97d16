/*
 * Works out for whom the caller plays a quest and gathers what that side has achieved. A quest and
 * its tasks are rows of the same table, a task naming its quest in challengeidfk. The quest's
 * settings lead to a team or a category of people, and that to a list of members. Members and
 * tasks together then pick the entries of the points log.
 */
import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';
import {type AnyRow, type Database} from '../tables/Table';
import {ids} from './people';

/** Who may take part in a challenge, and how. */
interface ChallengeSettings {
  startdate?: string;
  enddate?: string;
  participants?: string;
  assignto?: {group?: number[]; team?: number[]; specific?: number[]};
  manual_verification?: boolean;
}

export function settingsOf(challenge: Row<'gamification_challenge'> | undefined): ChallengeSettings {
  return (challenge?.settings_json ?? {}) as ChallengeSettings;
}

/** The tasks of a quest, without their answers. */
export function questTasks({db}: {db: Database}, questid: number): AnyRow[] {
  return tasksOf(db, questid).map(task => db.gamification_challenge.open(task));
}

function tasksOf(db: Database, questid: number): Row<'gamification_challenge'>[] {
  return db.gamification_challenge
    .filter(row => row.challengeidfk === questid)
    .sort((left, right) => left.displayorder - right.displayorder);
}

/** The team, or the category of people, for which the caller takes part. */
function teamId(call: Call, {assignto}: ChallengeSettings): {id: number; kind: 'team' | 'group'} | undefined {
  const groups = ids(call.caller?.usercategory);
  const teams = ids(call.caller?.gamification_teams);
  // Categories go before teams: where the quest names some, a caller outside them gets undefined,
  // even one who is in a team.
  if (assignto?.group?.length) {
    // The caller's own order decides: with categories 4,7,9 and a quest for [9, 7] the result is
    // 7. The quest's ids pass through Number because includes would not match "7" with 7.
    const id = groups.find(group => assignto.group?.map(Number).includes(group));
    return id === undefined ? undefined : {id, kind: 'group'};
  }
  // Where the quest names no teams, the caller's first one is taken.
  const id = teams.find(team => !assignto?.team?.length || assignto.team.map(Number).includes(team));
  return id === undefined ? undefined : {id, kind: 'team'};
}

/** Everybody whose answers count together with the caller's. */
export function questTeam(call: Call, questid: number): number[] {
  const settings = settingsOf(call.db.gamification_challenge.get(questid));
  const team = settings.participants === 'team' ? teamId(call, settings) : undefined;
  // The caller counts alone when the quest is not played in teams, or when no team or category
  // fits.
  if (!team) return [call.me];
  const column = team.kind === 'group' ? 'usercategory' : 'gamification_teams';
  // The ids are split before the comparison; a search in the plain text would find team 1 in "12".
  const members = call.db.appuser.filter(
    person => person.eventid === call.eventid && person.isactive === 1 && ids(person[column]).includes(team.id),
  );
  return members.map(person => person.appuserid);
}

/** What a quest's page shows besides the answers. */
export function questProgress(call: Call): AnyRow {
  const quest = call.db.gamification_challenge.get(call.number('questid'));
  if (!quest) return {};
  const settings = settingsOf(quest);
  const team = teamId(call, settings);
  const members = questTeam(call, quest.id);
  const tasks = new Set(tasksOf(call.db, quest.id).map(task => task.id));
  const logs = call.db.gamification_user_points_log.filter(
    row => row.completed === 1 && tasks.has(row.challengeid) && members.includes(row.userid),
  );
  const teams = call.db.teams.filter(row => row.eventid === call.eventid);
  // The result is sent twice, inside data and beside it, and left out of both where the quest has
  // none.
  const result = quest.result ? {ids: quest.result} : undefined;
  return {
    data: {
      teamid: team?.id ?? null,
      teams: team?.kind === 'group' ? [] : teams.map(({id, teamname}) => ({teamid: id, teamname})),
      teammembers: members,
      pointlogs: logs.map(({userid, challengeid, points, award}) => ({userid, challengeid, points, award})),
      ...(result && {result}),
    },
    ...(result && {result}),
  };
}
