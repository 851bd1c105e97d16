/*
 * Lets people earn points through challenges and quests, and ranks them by those points.
 * challengeStatus and submitQuest each find an open challenge and hand it to advance, which counts
 * the step in gamification_user_points_log; both leaderboards read that log through ranking. A
 * quest and its tasks are rows of the same challenge table, tied by challengeidfk. challengeStatus
 * takes only rows where this is null, so tasks advance through submitQuest alone.
 */
import {attendees, english, ids, parsed} from '../domain/people';
import {questTeam, settingsOf} from '../domain/quests';
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Services} from '../http/services';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {timeText} from '../times';

type Challenge = Row<'gamification_challenge'>;

const notDone = {resource: {iscompleted: false}};

function isOpenTo(call: Call, challenge: Challenge): boolean {
  const {startdate, enddate, assignto = {}} = settingsOf(challenge);
  const now = timeText();
  // Both ends belong to the open time, and a missing date leaves its side open.
  if ((startdate && now < startdate) || (enddate && now > enddate)) return false;
  const {group = [], team = [], specific = []} = assignto;
  // With no list filled, the challenge is open to everybody. Otherwise a match in one of the three
  // lists is enough.
  if (group.length + team.length + specific.length === 0) return true;
  const {user} = call;
  // The lists are turned into numbers first, so an id kept as the text '7' still matches 7.
  const isIn = (list: number[], own: number[]) => own.some(id => list.map(Number).includes(id));
  return (
    isIn(group, ids(user.usercategory)) || isIn(team, ids(user.gamification_teams)) || isIn(specific, [user.appuserid])
  );
}

/** A quiz earns its points for each right answer. */
function pointsOf(call: Call, challenge: Challenge): number {
  if (challenge.challengetype !== 'trivia') return challenge.points;
  const response = call.db.survey_response.find(row => row.appuserid === call.me && row.formid === challenge.relatedid);
  const right = (call.db.event_forms.get(challenge.relatedid)?.answers ?? {}) as Record<string, string>;
  const given = parsed<{id?: string; value?: unknown}[]>(response?.responses, []);
  // With 10 points for each answer and two of three answers right, this gives 20. An answer
  // without an id, or to a question with no known solution, doesn't count.
  return (
    challenge.points *
    given.filter(({id, value}) => id !== undefined && right[id] !== undefined && right[id] === value).length
  );
}

/** Counts one more step towards a challenge, and completes it when its criteria are met. */
function advance(call: Call, challenge: Challenge): AnyRow {
  const table = call.db.gamification_user_points_log;
  const mine = table.filter(row => row.userid === call.me && row.challengeid === challenge.id);
  // Stops before anything is written, so a challenge that doesn't recur can't earn its points
  // twice.
  if (challenge.isrecurring === 0 && mine.some(row => row.completed === 1)) return notDone;
  // Missing criteria count as 1, and lower values are raised to 1.
  const criteria = Math.max(1, parsed<{criteria?: number}>(challenge.trigger_rule, {}).criteria ?? 1);
  // An uncompleted row holds the count so far and is continued. Completed rows stay untouched, so
  // a recurring challenge gets a new row for its next round.
  const begun = mine.find(row => row.completed === 0);
  // The insert leaves sessioncounter to the table, and the next line needs a number there.
  const log = begun ?? table.insert({eventid: call.eventid, userid: call.me, challengeid: challenge.id});
  const sessioncounter = log.sessioncounter + 1;
  // With criteria of 3, the first two calls only raise the counter and the third completes the
  // challenge. A recurring one completes at each call, whatever its criteria.
  const isCompleted = challenge.isrecurring === 1 || sessioncounter >= criteria;
  const earned = isCompleted ? {points: pointsOf(call, challenge), award: challenge.award, completed: 1} : {};
  const {points, award} = table.change(log, {sessioncounter, ...earned});
  if (!isCompleted) return notDone;
  return {resource: {iscompleted: true, challengeid: challenge.id, sessioncounter, award, points}};
}

function challengeStatus(call: Call): AnyRow {
  const type = call.text('challengetype');
  const tab = call.number('apptabid');
  const related = call.number('relatedid');
  // Takes the first row that fits. A null apptabid or relatedid in the row fits any value the
  // caller sends.
  const challenge = call.db.gamification_challenge.find(
    row =>
      row.eventid === call.eventid &&
      row.isactive === 1 &&
      row.challengeidfk === null &&
      row.challengetype === type &&
      (row.apptabid === null || row.apptabid === tab) &&
      (row.relatedid === null || row.relatedid === related) &&
      isOpenTo(call, row),
  );
  return challenge ? advance(call, challenge) : notDone;
}

function isRight(task: Challenge, response: string): boolean {
  // A task checked by hand is not right yet; submitQuest stores its answer as unverified instead.
  if (settingsOf(task).manual_verification) return false;
  if (task.challengetype === 'uploadmedia') return response.startsWith('morvella/');
  // Case and outer spaces of the response don't matter, so ' Paris ' fits 'paris'. A task without
  // an answer gives undefined, which no text equals.
  return response.trim().toLowerCase() === task.answer?.toLowerCase();
}

function submitQuest(call: Call): AnyRow {
  const {db, me} = call;
  const task = db.gamification_challenge.get(call.number('challengeid'));
  const quest = db.gamification_challenge.get(task?.challengeidfk);
  // The event and the opening rules are read from the quest, not from the task.
  if (!task || !quest || quest.eventid !== call.eventid || !isOpenTo(call, quest)) {
    throw new Refusal('This task is not open to you.');
  }
  const response = call.text('response');
  const isVerified = isRight(task, response);
  // A wrong answer to a task that needs no check by hand is not kept, so the caller may try again.
  const keepsAnswer = isVerified || settingsOf(task).manual_verification === true;
  if (!keepsAnswer) return notDone;
  const table = db.gamification_quest_response;
  const team = questTeam(call, quest.id);
  // The team shares one response for each task: a verified one from any member closes the task,
  // and an unverified one is overwritten but keeps its first author.
  const existing = table.find(row => row.challengeid === task.id && team.includes(row.userid));
  if (existing?.isverified === 1) return notDone;
  const answer = {response, isverified: Number(isVerified)};
  if (existing) table.change(existing, answer);
  else
    table.insert({
      eventid: call.eventid,
      userid: me,
      questid: quest.id,
      challengeid: task.id,
      addedon: timeText(),
      ...answer,
    });
  // advance books the step for the caller alone, not for the rest of the team.
  return isVerified ? advance(call, task) : notDone;
}

/** Everybody with points, the best first; equal points share a rank. */
function ranking(call: Call): {userid: number; points: number; ranking: number}[] {
  // Points of people who are not among the attendees stay in the log but are left out of the
  // ranking.
  const present = new Set(attendees(call).map(person => person.appuserid));
  const sums = new Map<number, number>();
  for (const {userid, points, completed, eventid} of call.db.gamification_user_points_log.all()) {
    if (eventid === call.eventid && completed === 1 && present.has(userid))
      sums.set(userid, (sums.get(userid) ?? 0) + points);
  }
  const sorted = [...sums].filter(([, points]) => points > 0).sort((left, right) => right[1] - left[1]);
  // The rank comes from the first place with the same points, so 50, 30, 30 and 10 get the ranks
  // 1, 2, 2 and 4.
  return sorted.map(([userid, points]) => ({
    userid,
    points,
    ranking: 1 + sorted.findIndex(([, other]) => other === points),
  }));
}

function leaderboard(call: Call): AnyRow {
  const rows = ranking(call).map(row => ({...row, me: row.userid === call.me}));
  const shown = rows.slice(0, 20);
  const own = rows.find(row => row.me);
  const isListed = shown.some(row => row.me);
  // The caller's own row is added only when it is not among the first 20; without any points it is
  // empty.
  return {resource: {listed: isListed}, data: shown, userstats: isListed ? {} : (own ?? {})};
}

function groupedLeaderboard(call: Call): AnyRow {
  const {db} = call;
  const teams = db.teams.filter(row => row.eventid === call.eventid);
  const rows = teams.map(({id, teamname}) => {
    // Somebody in two teams adds their full points to both. A team without ranked members stays in
    // the list with 0.
    const users = ranking(call)
      .filter(({userid}) => ids(db.appuser.get(userid)?.gamification_teams).includes(id))
      .map(({userid, points}) => ({userid, totalpoints: points}));
    const totalpoints = users.reduce((sum, user) => sum + user.totalpoints, 0);
    // These teams are no user categories.
    return {primarycategory: 0, teamname: english(teamname), totalpoints, users};
  });
  const sorted = rows.sort((left, right) => right.totalpoints - left.totalpoints);
  // Ranks follow the position here, so teams with equal totals still get different ranks, unlike
  // people in ranking.
  return {data: sorted.map((row, index) => ({rank: index + 1, ...row}))};
}

export const gameServices: Services = {
  'POST gamification_script/challenge_status': challengeStatus,
  'POST gamification_script/submit_quest': submitQuest,
  'POST gamification_script/leaderboard': leaderboard,
  'POST gamification_script/leaderboard_grouped': groupedLeaderboard,
};
