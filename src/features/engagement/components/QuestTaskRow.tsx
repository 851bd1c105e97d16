/*
 * Draws one task of a quest: a mark with an optional line below it, the texts, and what has come
 * of the task so far. The progress arrives ready in `state`, from which the row only picks
 * pictures, words and colors. TaskStatus tells of the reward, the outcome of an answer or what
 * there is to win, and Answer shows what was sent. Opening the task and editing an answer leave
 * through separate callbacks.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {MediaItem} from '@/ui/media/MediaItem';
import {openMedia} from '@/ui/media/openMedia';
import {type TaskState} from '../questState';

type QuestTaskRowProps = {
  task: GamificationChallengeRecord;
  state: TaskState;
  /**
   * Words an earned reward as the team's instead of the user's.
   */
  isOfTeam: boolean;
  /** The line that leads to the next task of a sequence. */
  hasLine: boolean;
  /**
   * Takes away the arrow at the end of the row; whether a press works depends on `state.isOpen`.
   */
  hasEnded: boolean;
  onPress: () => void;
  /**
   * Gets the text sent before, so that editing can start from it.
   */
  onEdit: (answer: string) => void;
};

/** A task of a quest, and how far the user has come with it. */
export function QuestTaskRow({task, state, isOfTeam, hasLine, hasEnded, onPress, onEdit}: QuestTaskRowProps) {
  const {answer, isLocked, isCurrent, isOpen} = state;
  const {ch_completed, ch_ongoing, ch_locked} = images.gamification;
  const {kChallengeLocked, kChallengeLockedDesc} = LanguageText.dynamic;
  // The mark goes by the first match: an answer gives the completed picture, even before a reward,
  // then the current task gets the ongoing one, and all others the locked one. A locked task shows
  // general texts in place of its name and description. The line takes the height left under the
  // mark, so it grows with the texts beside it.
  return (
    <CustomButton disableEffect={!isOpen} onPress={isOpen ? onPress : undefined} style={CommonStyles.flexRow}>
      <View style={CommonStyles.alignCenter}>
        <AppImage source={answer ? ch_completed : isCurrent ? ch_ongoing : ch_locked} isAsset style={styles.mark} />
        {hasLine && <View style={[CommonStyles.flexOne, styles.line, BackgroundColor(SKColors.grey200)]} />}
      </View>
      <View style={[CommonStyles.flexOne, CommonStyles.alignStart, styles.texts]}>
        <SKTextLabel
          text={isLocked ? kChallengeLocked : task.challengename}
          shouldParse
          fontType="bold"
          fontSize={SKFontSize.size14}
        />
        <SKTextLabel
          text={isLocked ? kChallengeLockedDesc : task.challengedesc}
          shouldParse
          fontSize={SKFontSize.size12}
        />
        <TaskStatus task={task} state={state} isOfTeam={isOfTeam} />
        {answer && <Answer task={task} state={state} onEdit={onEdit} />}
      </View>
      {isOpen && !hasEnded && (
        <SKIcon
          icon={SKIconType.chevronRight}
          size={SKFontSize.size14}
          color={SKColors.grey300}
          style={CommonStyles.alignSelfCenter}
        />
      )}
    </CustomButton>
  );
}

type TaskStatusProps = Pick<QuestTaskRowProps, 'task' | 'state' | 'isOfTeam'>;

/**
 * The order of the checks matters. A rewarded task can have an answer too, and if that were looked
 * at first, an earned reward would read as waiting or failed.
 */
function TaskStatus({task, state: {answer, reward, isLocked}, isOfTeam}: TaskStatusProps) {
  const texts = LanguageText.dynamic;
  const line = (text: string, color: SKColors) => (
    <SKTextLabel text={text} fontType="medium" fontSize={SKFontSize.size12} color={color} />
  );
  if (reward) {
    const earned = isOfTeam ? texts.kYourTeamHasEarned : texts.kYouHaveGot;
    const {award, points} = reward;
    // A reward without `award` consists of points, and 50 of them are named in the line itself.
    // Otherwise the line speaks of a certificate, and its picture below opens at a press.
    if (!award) return line(`${earned} ${points} ${texts.kPointsText}`, SKColors.green300);
    return (
      <>
        {line(`${earned} ${texts.kACertificate}`, SKColors.green300)}
        <MediaItem
          source={award}
          bigThumb
          resizeMode="contain"
          onPress={() => openMedia([award])}
          style={styles.award}
        />
      </>
    );
  }
  // An answer that gets here has no reward. With manual verification it still waits for approval;
  // without it, the user is told to try again.
  if (answer) {
    return task.settings_json?.manual_verification
      ? line(texts.kAwaitingApproval, SKColors.orange300)
      : line(texts.kTaskTryAgain, SKColors.red100);
  }
  // What a locked task would bring stays hidden, like its name.
  if (isLocked) return null;
  // A reward of points shows a coin and the number, with missing points as 0. Every other type
  // shows the general text for an award and no coin.
  const isForPoints = task.rewardtype === 'point';
  return (
    <View style={[CommonStyles.row, styles.pill, BackgroundColor(SKColors.orange300)]}>
      {isForPoints && <AppImage source={images.gamification.coin} isAsset style={ImageWidthHeight(15, 15)} />}
      <SKTextLabel
        text={isForPoints ? (task.points ?? 0) : texts.kWinAward}
        fontType="medium"
        fontSize={SKFontSize.size12}
        color={SKColors.blackNoChange}
      />
    </View>
  );
}

/**
 * Shows when the answer was sent and, for two types of task, the answer itself: a file to open or
 * a text to edit. For other types the date stands alone. The row draws this only with an answer,
 * but the type allows none, so the check is needed before its fields are read.
 */
function Answer({task, state: {answer, reward}, onEdit}: Pick<QuestTaskRowProps, 'task' | 'state' | 'onEdit'>) {
  if (!answer) return null;
  // The date of a change goes before that of the first sending. For a text, `reward` picks the
  // icon, while `isverified` decides whether a press still edits it.
  const {response, updatedon, addedon, isverified} = answer;
  return (
    <View style={[CommonStyles.row, styles.answer]}>
      <SKTextLabel
        text={`${LanguageText.dynamic.kSubmittedOn} ${Common.toLocalDateTime(updatedon || addedon, 'lll')}`}
        fontSize={SKFontSize.size12}
        color={SKColors.grey300}
        style={CommonStyles.flexOne}
      />
      {task.challengetype === 'uploadmedia' && (
        <MediaItem source={response} onPress={() => openMedia([response])} style={styles.media} />
      )}
      {task.challengetype === 'verificationtext' && (
        <SKButton
          type="text"
          text={response}
          icon={reward ? SKIconType.correctCicle : SKIconType.editPencil2}
          fontSize={SKFontSize.size14}
          onPress={isverified ? undefined : () => onEdit(response)}
        />
      )}
    </View>
  );
}

/**
 * `answer` stretches itself because the column around it aligns its children to the start;
 * otherwise the row would be only as wide as its content.
 */
const styles = StyleSheet.create({
  mark: {width: 24, height: 24},
  line: {width: 2, marginVertical: SKMargin.m4},
  texts: {paddingHorizontal: SKMargin.m12, paddingBottom: SKMargin.m24, gap: SKMargin.m4},
  award: {width: 70, height: 50},
  pill: {gap: SKMargin.m4, borderRadius: 15, paddingHorizontal: SKMargin.m12, paddingVertical: SKMargin.m4},
  answer: {gap: SKMargin.m8, alignSelf: 'stretch'},
  media: {width: 70, height: 70, borderRadius: 6, overflow: 'hidden'},
});
