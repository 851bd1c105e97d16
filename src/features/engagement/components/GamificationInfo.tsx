/*
 * Shows a card that explains the game, built from the event's settings. The description is cut
 * into sentences that become a bulleted list, which scrolls when the card reaches its greatest
 * height. The cross and the button below both close the overlay through the id that the caller
 * passes in.
 */
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';

/** Tells what the event's game is about. */
export function GamificationInfo({modalId}: {modalId: string}) {
  const {width, height} = useWindowDimensions();
  const onClose = () => ScreenOverlayManager.close(modalId);
  const settings = useAppSelector(selEventSettings);
  // Each full stop ends a rule. "Earn points. Win prizes." splits into "Earn points", " Win
  // prizes" and an empty rest; trimming removes the leading space and the filter drops the rest,
  // which leaves two bullets without full stops.
  const rules = Common.parseCurrentLanguageContent(settings?.gamification_desc ?? '')
    .split('.')
    .map(rule => rule.trim())
    .filter(Common.isHavingContent);
  const {kClose, kGamificationsText, kGotItText} = LanguageText.dynamic;
  // The card leaves a margin on both sides of a narrow window and stops growing at WIDEST: a
  // window 1000 wide gives a card of 480. The height limit is a share of the window, so 1300 high
  // allows at most 1000. Without any rules the scrolling part is left out.
  return (
    <View
      style={[
        CommonStyles.hideOverflow,
        CommonStyles.borderRadiusStandard,
        CommonStyles.alignSelfCenter,
        {width: Math.min(width - 2 * SKMargin.m16, WIDEST), maxHeight: height / 1.3},
        BackgroundColor(),
      ]}
    >
      <View style={[CommonStyles.paddingStandard, BackgroundColor(SKColors.theme)]}>
        <View style={[CommonStyles.flexRow, CommonStyles.justifySpaceBetween]}>
          <AppImage source={images.gamification.gamediamond} isAsset style={ImageWidthHeight(55, 55)} />
          <CustomButton accessibilityLabel={kClose} hitSlop={SKMargin.m12} onPress={onClose}>
            <SKIcon icon={SKIconType.cross} size={SKFontSize.size20} color={colorOnTheme()} />
          </CustomButton>
        </View>
        <SKTextLabel
          text={kGamificationsText}
          fontType="bold"
          fontSize={SKFontSize.size20}
          color={colorOnTheme()}
          style={CommonStyles.marginTopStandard}
        />
        <SKTextLabel
          text={settings?.gamification_title}
          shouldParse
          fontSize={SKFontSize.size14}
          color={colorOnTheme()}
        />
      </View>
      {rules.length > 0 && (
        <ScrollView contentContainerStyle={styles.rules} style={styles.scroller}>
          {rules.map(rule => (
            <View key={rule} style={[CommonStyles.flexRow, styles.rule]}>
              <SKIcon
                icon={SKIconType.radio}
                size={SKFontSize.size10}
                color={SKColors.orange300}
                style={CommonStyles.marginTopSmall}
              />
              <SKTextLabel text={rule} fontSize={SKFontSize.size14} style={CommonStyles.flexOne} />
            </View>
          ))}
        </ScrollView>
      )}
      <SKButton text={kGotItText} onPress={onClose} style={styles.button} />
    </View>
  );
}

/**
 * Declared below the component but read only when it renders, by which time the module has been
 * evaluated.
 */
const WIDEST = 480;

/**
 * The scroller doesn't grow beyond its content, so a short list keeps the card small. It may
 * shrink, so a long list gives way and the closing button stays inside the card.
 */
const styles = StyleSheet.create({
  scroller: {flexGrow: 0, flexShrink: 1},
  rules: {padding: SKMargin.m16, gap: SKMargin.m12},
  rule: {gap: SKMargin.m12},
  button: {margin: SKMargin.m16},
});
