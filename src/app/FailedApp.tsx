import {View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {restartApp} from '@/platform/layoutDirection';
import {openExit} from '@/state/exit/openExit';
import {forgetContentAtStart} from '@/state/savedState';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';

/** What is saved can be at fault, and without a network it could not be had again. */
function startAnew(): void {
  if (NetworkAPI.userAccess.isConnected) forgetContentAtStart();
  restartApp();
}

/** So can the event itself. What could not be drawn can't leave it, but the next start does. */
function leaveEvent(): void {
  openExit();
  restartApp();
}

/** In place of the whole app, when nothing else could be drawn. */
export function FailedApp() {
  const {kSomethingWentWrongMsg, kTryAgainLater, kTryAgain, kGoBack} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.paddingStandard, BackgroundColor()]}>
      <ListEmptyComponent
        title={kSomethingWentWrongMsg}
        subtitle={kTryAgainLater}
        button={kTryAgain}
        onPress={startAnew}
      />
      <SKButton type="text" text={kGoBack} onPress={leaveEvent} />
    </View>
  );
}
