/*
 * Draws a card with a heading, a badge that springs into view, the challenge's name and
 * description, its points and a button for the leaderboard, with confetti over all of it. The
 * parent passes the challenge and may override its points and the type of its badge. Both ways out
 * go through the overlay manager, which closes the card by its modalId; only the leaderboard
 * button calls onClose first.
 */
import {useEffect, useState} from 'react';
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native';
import ConfettiCannon from 'react-native-confetti-cannon';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type GamificationChallengeRecord, type GamificationChallengeType} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {getParsedText} from '@/core/ui/getParsedText';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {nativeDriver} from '@/platform/animation';
import {GamificationBadgeIcon} from './GamificationBadgeIcon';

type Props = {
  challenge: GamificationChallengeRecord;
  /** Shown in place of the challenge's own points. */
  points?: number;
  /** Called with true when the user asks for the leaderboard. */
  onClose?: (showLeaderboard: boolean) => void;
  /**
   * Also changes the heading, from the text for a completed challenge to the one for a completed
   * task.
   */
  hideLeaderboardButton?: boolean;
  /**
   * Without this the points still show only where the reward type is 'point'.
   */
  hidePoints?: boolean;
  /** Gives the badge another kind than the challenge's. */
  challengetype?: GamificationChallengeType;
  /** Given by the overlay stack. */
  modalId?: string;
};

/**
 * The depth of the coloured triangle below the header. The band itself is taller by a margin, so
 * the triangle ends above the band's lower edge.
 */
const BAND_HEIGHT = 80;
const BADGE_SIZE = 80;

/** The card that celebrates a completed challenge. */
export function GamificationChallengeComplete({
  challenge,
  points = challenge.points,
  onClose,
  hideLeaderboardButton = false,
  hidePoints = false,
  challengetype = challenge.challengetype,
  modalId,
}: Props) {
  const {width: windowWidth, height: windowHeight} = useWindowDimensions();
  // The function runs on the first render only, so later renders keep the same value and don't
  // throw the badge back to 0.3.
  const [badgeScale] = useState(() => new Animated.Value(0.3));
  const texts = LanguageText.dynamic;
  // Leaves at least 40 on either side of a narrow window: one of 360 gives a card of 280, and from
  // 400 on the card stays at 320.
  const width = Math.min(320, windowWidth - 80);

  useEffect(() => {
    // The badge waits 150 ms, then grows from 0.3 to its full size. The low friction lets it swing
    // past 1 before it settles.
    const popping = Animated.spring(badgeScale, {toValue: 1, friction: 4, delay: 150, useNativeDriver: nativeDriver});
    popping.start();
    // Ends the spring if the card is closed while the badge is still moving.
    return () => popping.stop();
  }, [badgeScale]);

  // The cross uses this alone, so closing the card that way doesn't call onClose.
  const close = () => ScreenOverlayManager.close(modalId);
  const openLeaderboard = () => {
    // The caller is told before the overlay is asked to close, so whatever it does, such as
    // navigating, has started by then.
    onClose?.(true);
    close();
  };

  // The slope is a view without height whose borders form a triangle pointing down: on a card 320
  // wide, the two transparent sides take 160 each and the coloured top is 80 deep. The confetti
  // lies beside the card in the tree, not inside it, because the card clips what overflows. It
  // covers the buttons, so it must let touches through. Its box starts at the middle of the card
  // and is moved left by half the window, which brings its origin back to the centre.
  return (
    <View style={CommonStyles.alignSelfCenter}>
      <View style={[styles.card, {width}, BackgroundColor()]}>
        <View style={[CommonStyles.alignCenter, styles.header, BackgroundColor(SKColors.theme)]}>
          <CustomButton accessibilityLabel={texts.kClose} hitSlop={12} style={styles.close} onPress={close}>
            <SKIcon icon={SKIconType.crossCircleFill} size={SKFontSize.size20} color={colorOnTheme()} />
          </CustomButton>
          <SKTextLabel text={texts.kCongratulations} fontSize={SKFontSize.size12} color={colorOnTheme()} />
          <SKTextLabel
            text={(hideLeaderboardButton ? texts.kTaskCompleted : texts.kChallengeCompleted).toUpperCase()}
            fontType="bold"
            fontSize={SKFontSize.size18}
            color={colorOnTheme()}
            textAlign="center"
          />
        </View>
        <View style={[CommonStyles.flexCenter, styles.band]}>
          <View
            style={[
              CommonStyles.absoluteTop,
              styles.slope,
              {
                borderLeftWidth: width / 2,
                borderRightWidth: width / 2,
                borderTopColor: colorWithOpacity(SKColors.theme),
              },
            ]}
          />
          <Animated.View style={{transform: [{scale: badgeScale}]}}>
            <GamificationBadgeIcon type={challengetype} size={BADGE_SIZE} style={styles.badge} />
          </Animated.View>
        </View>
        <View style={[CommonStyles.alignCenter, styles.body]}>
          <SKTextLabel
            text={Common.parseHTML(Common.parseCurrentLanguageContent(challenge.challengename))}
            fontType="bold"
            textAlign="center"
          />
          <SKTextLabel
            text={getParsedText(challenge.challengedesc, SKFontSize.size12, true, SKColors.grey300)}
            fontSize={SKFontSize.size12}
            color={SKColors.grey300}
            textAlign="center"
          />
          {challenge.rewardtype === 'point' && !hidePoints && (
            <View style={[CommonStyles.row, styles.points]}>
              <AppImage source={images.gamification.coin} isAsset style={styles.coin} />
              <SKTextLabel
                text={`${challenge.isrecurring ? '+' : ''}${points ?? 0} ${texts.kPointsText}`}
                fontType="medium"
                color={SKColors.theme}
              />
            </View>
          )}
          {!hideLeaderboardButton && (
            <SKButton
              text={texts.kLeaderboardText}
              style={[CommonStyles.alignSelfStretch, CommonStyles.marginTopStandard]}
              onPress={openLeaderboard}
            />
          )}
        </View>
      </View>
      <View pointerEvents="none" style={[StyleSheet.absoluteFill, CommonStyles.flexCenter]}>
        <View style={[styles.confetti, {height: windowHeight, transform: [{translateX: -windowWidth / 2}]}]}>
          <ConfettiCannon count={80} origin={{x: windowWidth / 2, y: windowHeight / 2}} fadeOut />
        </View>
      </View>
    </View>
  );
}

/**
 * The card's width and the colours from the theme are missing here because they are worked out at
 * each render.
 */
const styles = StyleSheet.create({
  card: {borderRadius: 16, overflow: 'hidden'},
  header: {paddingTop: SKMargin.m24, paddingHorizontal: SKMargin.m40},
  close: {position: 'absolute', top: SKMargin.m12, end: SKMargin.m12, zIndex: 1},
  band: {height: BAND_HEIGHT + SKMargin.m16},
  // Pictures otherwise grow with the screen, and texts don't.
  badge: {width: BADGE_SIZE, height: BADGE_SIZE},
  coin: {width: 20, height: 20},
  slope: {
    height: 0,
    borderTopWidth: BAND_HEIGHT,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  body: {padding: SKMargin.m20, paddingTop: SKMargin.m8, gap: SKMargin.m8},
  points: {gap: SKMargin.m4},
  // The pieces fly from the left edge of the window. So narrow a box has the same place for left and right, which
  // change sides in right-to-left languages.
  confetti: {width: 1, flexShrink: 0},
});
