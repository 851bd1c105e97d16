import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {Provider} from 'react-redux';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {PlatformRoot} from '@/platform/PlatformRoot';
import {store} from '@/state/store';
import {AppContent} from './AppContent';

/** The app with its saved state, which stands before the first frame. */
export function AppRoot() {
  return (
    <GestureHandlerRootView style={CommonStyles.flexOne}>
      <PlatformRoot>
        <Provider store={store}>
          <AppContent />
        </Provider>
      </PlatformRoot>
    </GestureHandlerRootView>
  );
}
