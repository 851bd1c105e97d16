import {useEffect, useState} from 'react';

import {ExtraServices} from '@/app/services/ExtraServices';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {preparePlatform} from '@/platform/prepare';

let services: ExtraServices | undefined;
let ending: ReturnType<typeof setTimeout> | undefined;

/** The services outlive a root that is only drawn anew, as while its code is being edited: they can't start twice. */
function holdServices(): () => void {
  clearTimeout(ending);
  services ??= new ExtraServices();
  return () => {
    ending = setTimeout(() => {
      services?.unhook();
      services = undefined;
    });
  };
}

/** Makes the database ready behind the first frame, starts the services and says when the event can be shown. */
export function usePreparedServices(): boolean {
  const [isPrepared, setPrepared] = useState(false);

  useEffect(() => afterInteractions(() => void preparePlatform().then(() => setPrepared(true))), []);
  useEffect(() => (isPrepared ? holdServices() : undefined), [isPrepared]);

  return isPrepared;
}
