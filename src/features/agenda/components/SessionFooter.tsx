/*
 * Draws a bar with up to two buttons, one to the polls and one to the live questions. The parent
 * decides which of them exist, counts the open polls and handles the presses. The component keeps
 * no state.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type SessionFooterProps = {
  hasPolls: boolean;
  hasLiveQA: boolean;
  /**
   * Shown as a badge on the poll button when above zero. It has no effect while hasPolls is false,
   * since the badge is a child of that button.
   */
  unansweredPolls: number;
  onPressPoll: () => void;
  onPressLiveQA: () => void;
};

/** The ways from a session to its polls and its live questions. */
export function SessionFooter({hasPolls, hasLiveQA, unansweredPolls, onPressPoll, onPressLiveQA}: SessionFooterProps) {
  const {kPollText, kLiveQnAText} = LanguageText.dynamic;
  // Both buttons have flexOne, so together they share the width equally and one alone fills it.
  // With neither flag set the padded bar is still drawn, so the parent has to leave it out itself.
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.narrow, styles.bar]}>
      {hasPolls && (
        <SKButton type="secondary" text={kPollText} onPress={onPressPoll} style={CommonStyles.flexOne}>
          {unansweredPolls > 0 && (
            <View style={[CommonStyles.flexCenter, styles.badge, BackgroundColor(SKColors.theme)]}>
              <SKTextLabel
                text={`${unansweredPolls}`}
                fontType="medium"
                fontSize={SKFontSize.size12}
                color={colorOnTheme()}
              />
            </View>
          )}
        </SKButton>
      )}
      {hasLiveQA && (
        <SKButton
          text={kLiveQnAText}
          icon={SKIconType.chevronRight}
          iconPosition="suffix"
          iconSize={SKFontSize.size12}
          onPress={onPressLiveQA}
          style={CommonStyles.flexOne}
        />
      )}
    </View>
  );
}

/**
 * The radius is half the height, which makes a short number sit in a circle of 22. A longer one
 * such as 128 widens the badge into a pill, because 22 is a minimum width and not a fixed one.
 */
const styles = StyleSheet.create({
  badge: {minWidth: 22, height: 22, borderRadius: 11, paddingHorizontal: SKMargin.m4, marginStart: SKMargin.m8},
  bar: {gap: SKMargin.m12, padding: SKMargin.m8},
});
