/*
 * Loads how far a quest has come and sends the answers to its tasks. A typed code, a scanned text
 * and the stored location of an uploaded file all end in `send`, which submits the answer and then
 * loads the progress again, whether or not a reward came back. Winners and task states are not
 * kept anywhere: each render derives them from the loaded progress, the quest record and the
 * rewards in the store. Scans and uploads share one lock on their way to `send`.
 */
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText} from '@/core/language/LanguageText';
import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {type QuestReplyRecord} from '@/core/records/questRecords';
import {Hud} from '@/core/ui/Hud';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {updateGamificationLogs} from '@/state/appUser/appUserSlice';
import {fetchGamificationLogs} from '@/state/appUser/appUserThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {showError} from '@/state/operations/showError';
import {fetchQuestResponse, submitQuestResponse} from '@/state/operations/surveyOperations';
import {uploadFile} from '@/state/operations/uploads';
import {store} from '@/state/store';
import {GamificationChallengeComplete} from '@/ui/gamification/GamificationChallengeComplete';
import {GamificationPointsPopup} from '@/ui/gamification/GamificationPointsPopup';
import {useLateMedia} from '@/ui/media/lateMedia';
import {showMediaPicker} from '@/ui/media/showMediaPicker';
import {showInputPopup} from '@/ui/popups/showInputPopup';
import {showQRScannerPopup} from '@/ui/scanner/showQRScannerPopup';
import {hasEnded, isClosed, isTeamQuest, tasksOf, taskStates, winnerIds} from './questState';

type Challenge = GamificationChallengeRecord;
type Progress = Pick<QuestReplyRecord, 'resource'> & NonNullable<QuestReplyRecord['data']>;

/**
 * `showpopup` goes before the reward type. Without it a task that gives points shows them, or a
 * plain toast when their number is not known, and a task with another reward shows nothing.
 */
function celebrate(task: Challenge, points: number | undefined): void {
  const {kCongratulations, kChallengeCompleted} = LanguageText.dynamic;
  if (task.showpopup) {
    const card = {
      challenge: task,
      hidePoints: !points,
      hideLeaderboardButton: true,
      challengetype: 'quest' as const,
    };
    ScreenOverlayManager.showCustomComponent(GamificationChallengeComplete, card, true, {
      justifyContent: 'center',
      label: kCongratulations,
    });
  } else if (task.rewardtype === 'point') {
    // Zero counts as a known number here and still opens the points popup, while the card above
    // hides its points for 0 just as for undefined.
    if (points != null) GamificationPointsPopup.showGamification(task);
    else {
      const subtitle = kChallengeCompleted.toUpperCase();
      SKToastMsg.showToast({title: kCongratulations, subtitle, type: 'success'});
    }
  }
}

async function loadQuestProgress(...quest: Parameters<typeof fetchQuestResponse>): Promise<Progress | undefined> {
  // Not awaited, so the quest's reply need not wait for the logs.
  void store.dispatch(fetchGamificationLogs());
  const reply = await fetchQuestResponse(...quest);
  // A missing reply is passed on as it is, which lets `send` tell it from a quest without answers.
  // A reply without `data` still gives its `resource`, as spreading undefined adds nothing.
  return reply && {resource: reply.resource, ...reply.data};
}

/** A quest as far as the user or the user's team has come, and the ways to answer its tasks. */
export function useQuest(quest: Challenge) {
  const dispatch = useAppDispatch();
  const {gamification_teams: myteams, usercategory: mygroups} = useAppSelector(state => state.appUser.userInfo) ?? {};
  const ownRewards = useAppSelector(state => state.appUser.gamificationLogs);
  const {runAlone} = useOneAtATime();
  // The list holds the arguments of `loadQuestProgress`, so its order has to match the parameters
  // of `fetchQuestResponse`.
  const {value: progress, hasFailed, ask: load} = useAnswer(loadQuestProgress, [quest.id, myteams, mygroups]);

  // Until the progress is there, or when it carries no result, the quest record tells the winners.
  const winners = winnerIds(progress?.result?.ids ?? quest.result);
  // A team's rewards come with the progress and are an empty list until it has loaded; a single
  // user's come from the store.
  const rewards = isTeamQuest(quest) ? (progress?.pointlogs ?? []) : ownRewards;
  const states = taskStates(quest, progress?.resource ?? [], rewards);

  /** Gives false when the back end has not kept the answer, which was lost or can be corrected. */
  const send = async (task: Challenge, answer: string): Promise<boolean> => {
    const reward = await submitQuestResponse(task, answer, myteams, mygroups);
    if (reward) {
      dispatch(updateGamificationLogs(reward));
      celebrate(task, reward.points);
      // Not awaited: the reward already proves that the answer was kept, so the caller gets its
      // true without a second round trip.
      void load();
      return true;
    }
    // A missing reward does not yet mean a refusal, so the fresh progress decides, and this time
    // it has to be awaited.
    const loaded = await load();
    // Task and text must both match. If the task holds "A" and "B" was just sent, the old entry
    // does not count and the result is false.
    const kept = loaded?.resource.find(({challengeid, response}) => challengeid === task.id && response === answer);
    const {kAwaitingApproval, kTaskNotCompleted, kDontWorry, kTaskTryAgain} = LanguageText.dynamic;
    // The back end's first answer was lost, or somebody of the team was faster.
    if (kept?.isverified) celebrate(task, task.points);
    else if (task.settings_json?.manual_verification && kept) {
      SKToastMsg.showToast({title: kAwaitingApproval, type: 'success'});
    } else SKToastMsg.showToast({title: kTaskNotCompleted, subtitle: kDontWorry + kTaskTryAgain, type: 'error'});
    return !!kept;
  };
  /** One answer at a time: a second tap while the first is on its way sends nothing. */
  const submitQuestTask = (task: Challenge, answer: string) => runAlone(() => send(task, answer));
  const upload = async (task: Challenge, path: string, mime: string) => {
    Hud.showHud(LanguageText.dynamic.kUploadLoadingText, 0.7);
    const {others} = ApiFilesLocationsT;
    const stored = await uploadFile(path, others, ApiResourcesT.images, mime, undefined, 'none');
    // Taken down as soon as the upload has returned, before the answer is submitted or the error
    // is shown.
    Hud.hideHud();
    // The returned text itself tells how the upload went: one that contains this word is submitted
    // as the answer, any other ends in the error.
    if (stored.includes('morvella')) await submitQuestTask(task, stored);
    else showError(LanguageText.dynamic.kUploadFailed);
  };
  useLateMedia('task', ({path, mime}, id) => {
    // Ids are compared as text, so 12 matches "12". Media for a task that is not in this quest is
    // ignored.
    const task = tasksOf(quest).find(each => `${each.id}` === id);
    if (task) void upload(task, path, mime);
  });
  // Serves the first answer as well as a correction, which hands in the earlier answer as the
  // starting value.
  const ask = (task: Challenge, title: string, value = '') => {
    const {kSubmitText, kEnterSecretCode} = LanguageText.dynamic;
    showInputPopup({
      id: `task ${task.id}`,
      title,
      placeholder: value && kEnterSecretCode,
      btnText: kSubmitText,
      errorMessage: kEnterSecretCode,
      value,
      onPress: text => send(task, text),
    });
  };

  return {
    progress,
    /** Nothing is known yet of how far the quest is, and the back end did not tell. */
    isUnknown: hasFailed,
    winners,
    states,
    load,
    /** Lets the user answer a task, when that is possible. */
    startQuestTask: (task: Challenge, isOpen: boolean) => {
      // Task types not named below fall through, and the tap does nothing.
      if (!isOpen || isClosed(quest, winners) || hasEnded(quest)) return;
      const {challengetype, challengename: title, challengedesc: description} = task;
      if (challengetype === 'scanqr') {
        showQRScannerPopup({title, description, onScan: value => void submitQuestTask(task, value)});
      } else if (challengetype === 'uploadmedia') {
        showMediaPicker({
          part: `task/${task.id}`,
          excludeDocument: true,
          onSelect: (path, mime) => void upload(task, path, mime),
        });
      } else if (challengetype === 'verificationtext') ask(task, title || LanguageText.dynamic.kSecretCode);
    },
    editQuestAnswer: (task: Challenge, answer: string) => ask(task, LanguageText.dynamic.kSecretCode, answer),
  };
}
