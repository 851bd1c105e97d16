import {dayjs} from '@/core/common/dayjs';
import {serverNow} from '@/core/http/serverTime';
import {type GamificationChallengeRecord as Challenge, type GamificationLogRecord} from '@/core/records/contentRecords';
import {type QuestResponseRecord} from '@/core/records/questRecords';

/** What a quest is given to, and so what the ids of its winners stand for. */
export type QuestAssignmentKind = 'group' | 'team' | 'user';

export type Reward = Pick<GamificationLogRecord, 'challengeid' | 'points' | 'award'>;

/** How far one task is. */
export type TaskState = {
  answer?: QuestResponseRecord;
  reward?: Reward;
  isLocked: boolean;
  isCurrent: boolean;
  /** An answer can be given, or given anew. */
  isOpen: boolean;
};

export const tasksOf = (quest: Challenge): Challenge[] => quest.gamification_challenge_by_challengeidfk ?? [];
export const isTeamQuest = ({settings_json}: Challenge) => settings_json?.participants === 'team';
export const isInSequence = ({settings_json}: Challenge) => settings_json?.taskmode === 'sequence';

export function assignmentOf({settings_json}: Challenge): QuestAssignmentKind {
  const {group, team} = settings_json?.assignto ?? {};
  return group?.length ? 'group' : team?.length ? 'team' : 'user';
}

export function hasEnded({settings_json}: Challenge): boolean {
  const end = settings_json?.enddate;
  return !!end && dayjs.utc(end).valueOf() < serverNow();
}

export const winnerIds = (winners: string | null | undefined): string[] =>
  (winners ?? '').split(',').flatMap(id => id.trim() || []);

/** Winners end a quest, or only as many as it can have. */
export function isClosed({settings_json}: Challenge, winners: string[]): boolean {
  const {close_when_max_winner_reached: waits, maxwinner = 0} = settings_json ?? {};
  return winners.length > 0 && (!waits || winners.length >= maxwinner);
}

/** The state of each task, in their order. */
export function taskStates(quest: Challenge, answers: QuestResponseRecord[], rewards: Reward[]): TaskState[] {
  const tasks = tasksOf(quest);
  const answerTo = ({id}: Challenge) => answers.find(({challengeid}) => challengeid === id);
  const current = tasks.find(task => !answerTo(task));
  return tasks.map(task => {
    const answer = answerTo(task);
    const isLocked = isInSequence(quest) && !answer && task !== current;
    return {
      answer,
      reward: rewards.find(({challengeid, points, award}) => challengeid === task.id && (points != null || award)),
      isLocked,
      isCurrent: isInSequence(quest) && task === current,
      isOpen: answer ? !answer.isverified : !isLocked,
    };
  });
}
