/*
 * Offers a button that sends a request for deletion after a question. A tap leads to ask, which
 * hands the texts and the request function to askFirst, and the result is told in a message.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {askFirst} from '@/core/ui/askFirst';
import {SKButton} from '@/core/ui/SKButton';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {requestDeleteAccount} from '@/state/operations/profileOperations';
import {showNoAnswer} from '@/state/operations/showError';

/**
 * A falsy answer means that the request did not get through and shows the general notice;
 * otherwise a success message follows. Neither path signs out or changes the account on this
 * device.
 */
async function request(): Promise<void> {
  if (!(await requestDeleteAccount())) return showNoAnswer();
  return SKToastMsg.showToast({title: LanguageText.dynamic.kRequestDeleteAccountSuccess, type: 'success'});
}

/** Asks the organisers to delete the account; until they have, the user stays signed in. */
export function DeleteAccountButton() {
  const {kRequestDeleteAccount, kRequestDeleteAccountDesc, kYesText, kNoText} = LanguageText.dynamic;
  const ask = () =>
    askFirst(
      {title: kRequestDeleteAccount, subtitle: kRequestDeleteAccountDesc, primary: kYesText, secondary: kNoText},
      request,
    );
  return (
    <SKButton
      type="secondary"
      text={kRequestDeleteAccount}
      txtStyle={TextColor(SKColors.red100)}
      onPress={ask}
      style={[
        CommonStyles.marginHorizontal12,
        CommonStyles.marginVertical24,
        CommonStyles.borderWidth1,
        BorderColor(SKColors.red100),
      ]}
    />
  );
}
