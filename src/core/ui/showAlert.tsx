import {useRef} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {ScreenOverlayManager} from './ScreenOverlayManager';
import {SKButton} from './SKButton';
import {SKTextDetector} from './SKTextDetector';
import {SKTextLabel} from './SKTextLabel';

export type AlertButton = 'primary' | 'secondary' | 'ternary';

/** What is absent is left out. */
export type AlertRecord = {
  title?: string | null;
  /** May hold bold runs, links, phone numbers and e-mail addresses. */
  desc?: string | null;
  subtitle?: string | null;
  primary?: string | null;
  secondary?: string | null;
  ternary?: string | null;
  /** Puts the buttons under each other. */
  showAsSheet?: boolean;
  onPress?: (button: AlertButton) => void;
  /** Runs once after the alert has gone, whatever took it away. */
  onRemoved?: () => void;
  /** Given by the overlay stack. */
  modalId?: string;
};

/** Tablets and browser windows. */
const WIDE = 600;

/** Shows a message or a choice. A blocking alert can be left by one of its buttons only. */
export function showAlert(alert: AlertRecord, asSheet = false, blocking = false): void {
  ScreenOverlayManager.showCustomComponent(SKAlert, alert, true, {
    justifyContent: asSheet ? 'flex-end' : 'center',
    shouldFadeIn: !asSheet,
    backOpacity: 0.8,
    enableTapToDismiss: !blocking,
    enableDragToDismiss: !blocking,
    label: alert.title,
    onRemoved: alert.onRemoved,
  });
}

function SKAlert(alert: AlertRecord) {
  const {title, desc, subtitle, showAsSheet = false, onPress, modalId} = alert;
  const {width} = useWindowDimensions();
  const isWide = width >= WIDE;
  const isAnswered = useRef(false);

  const press = (button: AlertButton) => {
    // A double tap reaches the card while it leaves, and must not delete or send twice.
    if (isAnswered.current) return;
    isAnswered.current = true;
    if (modalId) ScreenOverlayManager.close(modalId);
    onPress?.(button);
  };
  const shown = (['ternary', 'secondary', 'primary'] as const).filter(name => alert[name] != null);

  return (
    <SafeAreaView edges={['bottom']}>
      <View style={[styles.card, isWide && [styles.tablet, {marginHorizontal: width * 0.2}], BackgroundColor()]}>
        {title != null && <SKTextLabel text={title} fontType="medium" fontSize={SKFontSize.size18} />}
        {desc != null && (
          <SKTextDetector
            text={desc}
            dataDetectorType="all"
            fontSize={SKFontSize.size14}
            color={SKColors.grey500}
            numberOfLines={isWide ? 30 : 15}
            style={CommonStyles.marginTopStandard}
          />
        )}
        {subtitle != null && (
          <SKTextLabel
            text={subtitle}
            fontSize={SKFontSize.size14}
            color={SKColors.grey500}
            style={CommonStyles.marginTopStandard}
          />
        )}
        <View style={[shown.length > 0 && CommonStyles.marginTopDouble, !showAsSheet && CommonStyles.flexRow]}>
          {shown.map((name, place) => (
            <SKButton
              key={name}
              type={name === 'ternary' ? 'secondary' : 'primary'}
              text={alert[name] ?? ''}
              // The label of a filled button would vanish in this one's background when the app is dark.
              txtStyle={name === 'secondary' && TextColor(SKColors.white)}
              onPress={() => press(name)}
              style={[
                !showAsSheet && [CommonStyles.flexOne, CommonStyles.paddingHorizontal8],
                !showAsSheet && place < shown.length - 1 && CommonStyles.adjacentGap,
                showAsSheet && (place > 0 || name === 'primary') && CommonStyles.marginTopStandard,
                name === 'secondary' && BackgroundColor(SKColors.grey400),
                name === 'ternary' && BackgroundColor(SKColors.grey100),
              ]}
            />
          ))}
        </View>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  card: {margin: SKMargin.m16, padding: SKMargin.m16, borderRadius: 8},
  tablet: {marginVertical: SKMargin.m48},
});
