import {View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {restartApp} from '@/platform/layoutDirection';
import {forgetContentAtStart} from '@/state/savedState';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';

/** What is saved can be at fault, and without a network it could not be had again. */
function startAnew(): void {
  if (NetworkAPI.userAccess.isConnected) forgetContentAtStart();
  restartApp();
}

/** In place of the whole app, when nothing else could be drawn. */
export function FailedApp() {
  const {kSomethingWentWrongMsg, kTryAgainLater, kTryAgain} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor()]}>
      <ListEmptyComponent
        title={kSomethingWentWrongMsg}
        subtitle={kTryAgainLater}
        button={kTryAgain}
        onPress={startAnew}
      />
    </View>
  );
}
