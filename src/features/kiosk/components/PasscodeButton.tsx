/*
 * One button with two stages: the first press puts the passcode in place of the label, and later
 * presses copy it. Nothing here hides the passcode again, so it stays visible until the button is
 * unmounted.
 */
import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {copyText} from '@/platform/clipboard';

/** Shows an attendee's passcode when it is asked for, and then copies it. */
export function PasscodeButton({passcode}: {passcode: string}) {
  const [isShown, setShown] = useState(false);
  const {kSeePassword, kCopiedToClipboard} = LanguageText.dynamic;
  // The toast depends on the result of copyText, so a copy that reports no success stays without a
  // message.
  const copy = async () => {
    if (await copyText(passcode)) SKToastMsg.showToast({title: kCopiedToClipboard, type: 'success'});
  };
  return (
    <SKButton
      text={isShown ? passcode : kSeePassword}
      icon={isShown ? SKIconType.copy : undefined}
      iconPosition="suffix"
      onPress={() => (isShown ? void copy() : setShown(true))}
    />
  );
}
