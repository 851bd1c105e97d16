import {type ComponentType, useEffect, useState} from 'react';

import {Boundary} from '@/core/ui/Boundary';
import {launchLink} from '@/platform/deepLinks';
import {prepareStart} from '@/platform/prepare';
import {Showcase} from '@/showcase/Showcase';
import {AppRoot} from './AppRoot';
import {FailedApp} from './FailedApp';
import {fetchLaterParts} from './useLaterParts';

/** Runs beside the loading of what draws. */
const started = prepareStart();
fetchLaterParts();

/** The screens read files and saved values while they are drawn, so their modules run only when both can answer. */
async function loadRoot(): Promise<ComponentType> {
  await started;
  if (__DEV__ && (await launchLink())?.endsWith('#showcase')) return Showcase;
  return AppRoot;
}

export function App() {
  const [Root, setRoot] = useState<ComponentType>();
  // React would hold back the end of a suspended drawing for a third of a second.
  useEffect(() => void loadRoot().then(component => setRoot(() => component)), []);
  return (
    <Boundary name="The app" fallback={() => <FailedApp />}>
      {Root && <Root />}
    </Boundary>
  );
}
