/*
 * Draws the button for one entry action, with label and colour looked up by the action's name. The
 * action itself is handed back on a press, so one handler can serve all the buttons of a list.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {type EntryAction} from '../entryActions';

/** One step for somebody on a session's list. */
export function EntryButton({action, onPress}: {action: EntryAction; onPress: (action: EntryAction) => void}) {
  const {kCheckIn, kCheckOutText, kReset} = LanguageText.dynamic;
  // Both this lookup and the one for the text are keyed by action: a new kind of EntryAction needs
  // an entry in each, or the button would lack its colour or its label.
  const color = {checkin: SKColors.theme, checkout: SKColors.grey400, reset: SKColors.red300}[action];
  return (
    <SKButton
      text={{checkin: kCheckIn, checkout: kCheckOutText, reset: kReset}[action]}
      fontSize={SKFontSize.size14}
      // Grey turns light in the dark, and its text with it.
      txtStyle={action === 'checkout' && TextColor(SKColors.white)}
      onPress={() => onPress(action)}
      style={[styles.button, BackgroundColor(color)]}
    />
  );
}

const styles = StyleSheet.create({button: {height: 40, paddingHorizontal: SKMargin.m12}});
