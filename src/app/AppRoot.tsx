import {Provider} from 'react-redux';

import {PlatformRoot} from '@/platform/PlatformRoot';
import {store} from '@/state/store';
import {AppContent} from './AppContent';

/** The app with its saved state, which stands before the first frame. */
export function AppRoot() {
  return (
    <PlatformRoot>
      <Provider store={store}>
        <AppContent />
      </Provider>
    </PlatformRoot>
  );
}
