/*
 * Turns the state of a connection into at most two buttons side by side. The hook supplies the
 * current step and the functions to call; a table gives the main button for that step, and a
 * second one is added for rejecting a request or proposing a meeting.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton, type SKButtonProps} from '@/core/ui/SKButton';
import {type ConnectionStep} from '../connection';
import {useConnection} from '../useConnection';

/** The buttons with which the user gets in touch with somebody. */
export function ConnectionActions({userid, takesMeetings}: {userid: number; takesMeetings: boolean}) {
  const {step, isBusy, ask, accept, reject, talk, meet} = useConnection(userid, takesMeetings);
  const {kSendRequest, requested, kAcceptText, kMessage, kRejectText, kLetsMeetText} = LanguageText.dynamic;
  // The Record type demands an entry for every step, so a new step does not compile until its
  // button, or undefined for no button, is decided here.
  const main: Record<ConnectionStep, SKButtonProps | undefined> = {
    none: undefined,
    ask: {icon: SKIconType.plus, text: kSendRequest, onPress: ask},
    wait: {icon: SKIconType.tick, text: requested, disabled: true},
    answer: {icon: SKIconType.tick, text: kAcceptText, onPress: accept},
    talk: {icon: SKIconType.message, text: kMessage, onPress: talk},
  };
  const button = main[step];
  // A meeting can be proposed only when no connection is called for or when it already exists.
  // Since answer is excluded, the reject and meeting buttons never appear together.
  const canMeet = meet && (step === 'none' || step === 'talk');
  // Returning null avoids an empty row that would still take up its bottom margin.
  if (!button && !canMeet) return null;

  const style = [CommonStyles.flexOne, styles.button];
  // Shared by both secondary buttons. The loader belongs to the main button alone, even while a
  // rejection is under way.
  const second: SKButtonProps = {
    type: 'secondary',
    fontSize: SKFontSize.size12,
    style: [style, BackgroundColor(SKColors.grey100)],
  };
  return (
    <View style={[CommonStyles.flexRow, styles.row]}>
      {button && <SKButton {...button} fontSize={SKFontSize.size12} showLoader={isBusy} style={style} />}
      {step === 'answer' && <SKButton {...second} icon={SKIconType.cross} text={kRejectText} onPress={reject} />}
      {canMeet && <SKButton {...second} icon={SKIconType.calendarAdd} text={kLetsMeetText} onPress={meet} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m4, paddingHorizontal: SKMargin.m8, marginBottom: SKMargin.m12},
  button: {height: 36, paddingHorizontal: SKMargin.m8},
});
