/*
 * Stands in for a screen or the menu after a drawing error and offers another try. The button
 * first announces a change of the user's state and then calls `onRetry`, which the caller supplies
 * to draw the failed part again.
 */
import {useNavigation} from '@react-navigation/native';
import {View} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {useNewContent} from '@/state/useNewContent';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** In place of a screen that could not be drawn. */
export function FailedScreen({onRetry}: {onRetry: () => void}) {
  const {goBack} = useRootNavigation();
  // The hook gets the bare `onRetry`, not `tryAgain`, so a retry from there does not trigger
  // UserStateChanged here.
  useNewContent(onRetry);
  // With nothing to go back to, the button is left out.
  const canGoBack = useNavigation().canGoBack();
  const {kSomethingWentWrongMsg, kTryAgainLater, kTryAgain, kGoBack} = LanguageText.dynamic;
  const tryAgain = () => {
    // What it shows can have been at fault.
    Events.trigger(EventNames.UserStateChanged, true);
    onRetry();
  };
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.paddingStandard, BackgroundColor()]}>
      <ListEmptyComponent
        title={kSomethingWentWrongMsg}
        subtitle={kTryAgainLater}
        button={kTryAgain}
        onPress={tryAgain}
      />
      {canGoBack && <SKButton type="text" text={kGoBack} onPress={goBack} />}
    </View>
  );
}
