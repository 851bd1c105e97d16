import {parseJson} from '@/core/common/parseJson';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {
  type GamificationChallengeRecord,
  type GamificationLogRecord,
  type LoggedChallengeType,
} from '@/core/records/contentRecords';
import {duringStay} from '@/core/stay';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {selHasGamificationFeature} from '@/state/appEvent/appEventSelectors';
import {updateGamificationLogs} from '@/state/appUser/appUserSlice';
import {type ChallengeReply, completedChallenge} from '@/state/gamification/completedChallenge';
import {runScript} from '@/state/requests';
import {store} from '@/state/store';

type Interaction = {
  challengetype: LoggedChallengeType;
  /** The item that it was about. */
  relatedid?: number;
  /** A sub-kind that only the back end knows. */
  type?: string;
  apptabid?: number;
};

/**
 * Reports what the user did to the event's game; `ChallengeCompleted` tells of a challenge that it completes. Returns
 * at once; `done` is called when all is over.
 */
export function logGamification(
  challengetype: LoggedChallengeType,
  relatedid?: number,
  type?: string,
  apptabid?: number,
  done?: () => void,
): void {
  const state = store.getState();
  if (!state.appUser.isLoggedIn || !selHasGamificationFeature(state)) {
    done?.();
    return;
  }
  afterInteractions(duringStay(() => void report({challengetype, relatedid, type, apptabid}).finally(done)));
}

async function report(interaction: Interaction): Promise<void> {
  const found = store
    .getState()
    .appOther.gamification.find(challenge => isMeant(challenge, interaction) && checkGamificationShouldLog(challenge));
  if (!found) return;
  const entry = await addGamificationEntry(interaction);
  if (!entry) return;
  store.dispatch(updateGamificationLogs(entry));
  Events.trigger(EventNames.ChallengeCompleted, {reported: found, entry});
}

function isMeant(challenge: GamificationChallengeRecord, {challengetype, relatedid, apptabid}: Interaction): boolean {
  if (challenge.challengetype !== challengetype) return false;
  if (challengetype === 'trivia') return challenge.relatedid === relatedid;
  return !challenge.apptabid || challenge.apptabid === apptabid;
}

/** Whether the challenge can still advance: always when it recurs, else until it has counted as often as its rule says. */
export function checkGamificationShouldLog(challenge: GamificationChallengeRecord | undefined): boolean {
  if (!challenge) return false;
  if (challenge.isrecurring) return true;
  const limit = Number(parseJson<{criteria?: number | string}>(challenge.trigger_rule)?.criteria) || 1;
  const entry = store.getState().appUser.gamificationLogs.find(({challengeid}) => challengeid === challenge.id);
  return !entry || entry.sessioncounter < limit;
}

/** Gives the completed challenge, or false when the interaction completed none or was not taken. */
async function addGamificationEntry(interaction: Interaction): Promise<GamificationLogRecord | false> {
  const reply = await runScript<ChallengeReply>(
    kRequestType.GAMIFICATION,
    ApiResourcesT.challenge_status,
    {userid: NetworkAPI.userAccess.userId, ...interaction},
    'none',
  );
  return completedChallenge(reply);
}
