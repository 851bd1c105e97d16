/*
 * Checks the rules of a quest with small made-up records: which tasks are locked, open or done,
 * which rewards count, and when winners close the quest. The helpers build a quest with the tasks
 * 11, 12 and 13, to which answers and rewards refer by id.
 */
import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {type QuestResponseRecord} from '@/core/records/questRecords';
import {isClosed, taskStates, winnerIds} from './questState';

const task = (id: number): GamificationChallengeRecord => ({id, challengetype: 'scanqr', challengename: `Task ${id}`});
const quest = (settings_json?: GamificationChallengeRecord['settings_json']): GamificationChallengeRecord => ({
  ...task(1),
  challengetype: 'quest',
  settings_json,
  gamification_challenge_by_challengeidfk: [task(11), task(12), task(13)],
});
const answer = (challengeid: number, isverified: boolean) => ({challengeid, isverified}) as QuestResponseRecord;

it('opens the tasks of a sequence one after another, and an answer until it is verified', () => {
  // Puts each task's flags into one word, where locked goes before open.
  const marks = (settings: GamificationChallengeRecord['settings_json'], answers: QuestResponseRecord[]) =>
    taskStates(quest(settings), answers, []).map(({isLocked, isOpen}) =>
      isLocked ? 'locked' : isOpen ? 'open' : 'done',
    );
  const sequence = {taskmode: 'sequence'};
  expect(marks(sequence, [])).toEqual(['open', 'locked', 'locked']);
  expect(marks(sequence, [answer(11, true)])).toEqual(['done', 'open', 'locked']);
  // An unverified answer leaves task 11 open for another try, yet unlocks 12, because the sequence
  // moves on with any answer.
  expect(marks(sequence, [answer(11, false)])).toEqual(['open', 'open', 'locked']);
  expect(marks(undefined, [answer(12, true)])).toEqual(['open', 'done', 'open']);
});

it('counts as earned what brought points or a certificate', () => {
  const rewards = [
    {challengeid: 11, points: 0},
    {challengeid: 12, points: undefined as unknown as number, award: 'morvella/award.png'},
    {challengeid: 13, points: undefined as unknown as number},
  ];
  // Zero points still count as a reward, and so does a certificate without points; task 13 has
  // neither.
  expect(taskStates(quest(), [], rewards).map(({reward}) => reward?.challengeid)).toEqual([11, 12, undefined]);
});

it('closes with its first winner, or with as many as it can have', () => {
  const patient = {close_when_max_winner_reached: true, maxwinner: 3};
  expect(isClosed(quest(), [])).toBe(false);
  // Without settings one winner is enough, and the blank after the comma does no harm.
  expect(isClosed(quest(), winnerIds('12, 7'))).toBe(true);
  // Two winners of three leave the quest open; the third closes it.
  expect(isClosed(quest(patient), winnerIds('12,7'))).toBe(false);
  expect(isClosed(quest(patient), winnerIds('12,7,9'))).toBe(true);
});
