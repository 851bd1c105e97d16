import {lazy, Suspense} from 'react';

import {launchLink} from '@/platform/deepLinks';
import {preparePlatform} from '@/platform/prepare';
import {Gallery} from '@/ui/gallery/Gallery';
import {AppRoot} from './AppRoot';

/** Files, database and saved values answer at once as soon as this is drawn. */
const Root = lazy(async () => {
  await preparePlatform();
  if (__DEV__ && (await launchLink())?.endsWith('#gallery')) return {default: Gallery};
  return {default: AppRoot};
});

export function App() {
  return (
    <Suspense>
      <Root />
    </Suspense>
  );
}
