import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {SKIconType} from '@/core/theme/SKIconType';
import {copyWithNotice} from '@/core/ui/copyWithNotice';
import {SKButton} from '@/core/ui/SKButton';

/** Shows an attendee's passcode when it is asked for, and then copies it. */
export function PasscodeButton({passcode}: {passcode: string}) {
  const [isShown, setShown] = useState(false);
  return (
    <SKButton
      text={isShown ? passcode : LanguageText.dynamic.kSeePassword}
      icon={isShown ? SKIconType.copy : undefined}
      iconPosition="suffix"
      onPress={() => (isShown ? void copyWithNotice(passcode) : setShown(true))}
    />
  );
}
