/*
 * Decides whether a survey or challenge is meant for a user and whether a challenge is still to
 * start. Without `assignto` an item is for everybody; with it, one match among the user's
 * categories, teams or id is enough.
 */
import {dayjs} from '@/core/common/dayjs';
import {serverNow} from '@/core/http/serverTime';
import {type GamificationChallengeRecord, type SurveyRecord} from '@/core/records/contentRecords';

type AssignedUser = {appuserid?: number; usercategory?: string; gamification_teams?: string};

/**
 * "a,,b" gives ["a", "b"]; null, undefined and "" give an empty list. Parts are not trimmed.
 */
const partsOf = (text: string | null | undefined) => text?.split(',').filter(Boolean) ?? [];

/**
 * Challenges may list their entries as numbers or texts, so the part "12" matches both 12 and
 * "12".
 */
function holdsOneOf(list: (string | number)[] | undefined, text: string | null | undefined): boolean {
  return !!list?.length && partsOf(text).some(part => list.includes(part) || list.includes(Number(part)));
}

/** Surveys name categories and users as texts only; lists that are all empty assign a survey to nobody. */
export function isSurveyFor({settingsjson}: SurveyRecord, user: AssignedUser | undefined): boolean {
  const assignto = settingsjson?.assignto;
  if (!assignto) return true;
  const {group, specific} = assignto;
  return (
    partsOf(user?.usercategory).some(category => !!group?.includes(category)) ||
    !!specific?.includes(String(user?.appuserid ?? 0))
  );
}

export function isChallengeFor({settings_json}: GamificationChallengeRecord, user: AssignedUser | undefined): boolean {
  const assignto = settings_json?.assignto;
  if (!assignto) return true;
  return (
    holdsOneOf(assignto.group, user?.usercategory) ||
    holdsOneOf(assignto.team, user?.gamification_teams) ||
    holdsOneOf(assignto.specific, String(user?.appuserid ?? 0))
  );
}

export const hasYetToStart = ({settings_json}: GamificationChallengeRecord) =>
  dayjs.utc(settings_json?.startdate).valueOf() > serverNow();
