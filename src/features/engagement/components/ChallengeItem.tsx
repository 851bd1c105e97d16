/*
 * Draws a challenge as a card whose look and behaviour depend on the user's completion log. The
 * card works out whether the challenge is finished and passes that, with the points to show, to
 * Reward, which picks a button, an earned total or an offer. Presses are handed to the parent,
 * which decides what to open.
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
import {selGameChallengeCompletedLog} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {GamificationBadgeIcon} from '@/ui/gamification/GamificationBadgeIcon';

type ChallengeItemProps = {
  /**
   * The challenge as defined for the event; the user's own progress is read from the store
   * instead.
   */
  item: GamificationChallengeRecord;
  onPress: () => void;
  /**
   * Gets the award from the completion log, which is undefined while there is no log.
   */
  onViewReward: (award: string | undefined) => void;
};

/** A challenge, what it earns, and whether the user has done it. */
export function ChallengeItem({item, onPress, onViewReward}: ChallengeItemProps) {
  const log = useAppSelector(state => selGameChallengeCompletedLog(state, {challengeid: item.id}));
  const {challengetype, challengename, challengedesc, isrecurring} = item;
  // A recurring challenge never counts as completed, even with a log, so its card stays pressable
  // and keeps showing what can be earned.
  const isCompleted = !isrecurring && !!log;
  // The repeat mark goes with a card that can be done again, the tick with a finished one, and the
  // chevron with one still open.
  const mark = isrecurring ? SKIconType.repeat : isCompleted ? SKIconType.tickCircle : SKIconType.chevronRight;
  // A finished card no longer reacts to presses. Its result stays reachable through the button
  // inside Reward, which gets the same onPress. For a finished trivia the points come from the
  // log, since the item holds the points per correct answer: with 10 on the item and 30 in the
  // log, the card shows 30. Quests get no Reward at all.
  return (
    <CustomButton
      onPress={isCompleted ? undefined : onPress}
      style={[
        CommonStyles.row,
        CommonStyles.borderRadiusStandard,
        CommonStyles.marginTopStandard,
        styles.card,
        BackgroundColor(),
      ]}
    >
      <GamificationBadgeIcon type={challengetype} size={45} />
      <View style={[CommonStyles.flexOne, CommonStyles.alignStart]}>
        <SKTextLabel text={challengename} shouldParse fontType="medium" />
        <SKTextLabel
          text={challengedesc}
          shouldParse
          fontSize={SKFontSize.size14}
          color={SKColors.grey300}
          numberOfLines={4}
        />
        {challengetype !== 'quest' && (
          <Reward
            item={item}
            isCompleted={isCompleted}
            points={isCompleted && challengetype === 'trivia' ? log.points : item.points}
            award={log?.award}
            onViewResult={onPress}
            onViewReward={onViewReward}
          />
        )}
      </View>
      <SKIcon
        icon={mark}
        size={isCompleted || isrecurring ? SKFontSize.size20 : SKFontSize.size14}
        color={isCompleted ? SKColors.green300 : SKColors.grey300}
      />
    </CustomButton>
  );
}

type RewardProps = {
  item: GamificationChallengeRecord;
  /**
   * False for recurring challenges too, as decided by the card.
   */
  isCompleted: boolean;
  /** What it earns, or has earned. */
  points: number | null | undefined;
  award: string | undefined;
  onViewResult: () => void;
  onViewReward: (award: string | undefined) => void;
};

/**
 * Rewards other than points return early with a button, so the code below it deals with points
 * alone.
 */
function Reward({item, isCompleted, points, award, onViewResult, onViewReward}: RewardProps) {
  const {challengetype, rewardtype, result} = item;
  const {kYouHaveGot, kPointsText, kPerCorrectAnswer, kViewResult, kViewReward} = LanguageText.dynamic;
  // A rank leads to the challenge's result, any other reward to the user's award. The button is
  // disabled until the matching value has content.
  if (rewardtype !== 'point') {
    const isRank = rewardtype === 'rank';
    return (
      <SKButton
        type="secondary"
        text={isRank ? kViewResult : kViewReward}
        fontSize={SKFontSize.size12}
        disabled={!Common.isHavingContent(isRank ? result : award)}
        onPress={isRank ? onViewResult : () => onViewReward(award)}
        style={[styles.reward, styles.button]}
      />
    );
  }
  // Compares with null and undefined explicitly, so that 0 points are still shown.
  if (points === null || points === undefined) return null;
  if (isCompleted) {
    return (
      <SKTextLabel
        text={`${kYouHaveGot} ${points} ${kPointsText}`}
        fontType="medium"
        fontSize={SKFontSize.size14}
        color={SKColors.green300}
        style={styles.reward}
      />
    );
  }
  // Only trivia adds the words about each correct answer. For other types that part is empty, and
  // trim removes the space left before it.
  return (
    <View style={[CommonStyles.row, styles.reward]}>
      <AppImage source={images.gamification.coin} isAsset style={[ImageWidthHeight(15, 15), styles.coin]} />
      <SKTextLabel
        text={`${points} ${kPointsText} ${challengetype === 'trivia' ? kPerCorrectAnswer : ''}`.trim()}
        fontType="medium"
        fontSize={SKFontSize.size12}
        color={SKColors.theme}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {padding: SKMargin.m12, gap: SKMargin.m12},
  reward: {marginTop: SKMargin.m8},
  button: {height: 32, paddingHorizontal: SKMargin.m12},
  coin: {marginEnd: SKMargin.m4},
});
