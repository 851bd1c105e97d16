import {useEffect, useState} from 'react';

import {pause} from '@/core/common/pause';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {preparePlatform} from '@/platform/prepare';
import {persistor, store} from '@/state/store';
import {type LaterParts} from './LaterPartsContext';

/** The bundler puts the request for the module's file in its place, and nothing where all is in one file. */
declare function __prefetchImport(module: string): void;

const RETRY_MS = 2000;

/** Lets a browser fetch the code while the first frame is still being drawn. */
export function fetchLaterParts(): void {
  __prefetchImport('./laterParts');
}

/** A browser can lose the connection between the first file and this one. */
async function load(): Promise<LaterParts> {
  try {
    const [{laterParts}] = await Promise.all([import('./laterParts'), preparePlatform()]);
    persistor.restoreAttendees();
    return laterParts;
  } catch (error) {
    console.warn('A part of the app could not be loaded', error);
    await pause(RETRY_MS);
    return load();
  }
}

let services: InstanceType<LaterParts['ExtraServices']> | undefined;
let ending: ReturnType<typeof setTimeout> | undefined;

/** The services outlive a root that is only drawn anew, as while its code is being edited: they can't start twice. */
function holdServices({ExtraServices}: LaterParts): () => void {
  clearTimeout(ending);
  services ??= new ExtraServices();
  return () => {
    ending = setTimeout(() => {
      services?.unhook();
      services = undefined;
    });
  };
}

/**
 * The services begin once the screens are drawn behind the splash, since each answer to their requests would make the
 * drawing begin anew, but no later than somebody can touch these: much of what is touched is answered by them.
 */
function startServices(parts: LaterParts): () => void {
  let release: (() => void) | undefined;
  const stopWaiting = () => {
    cancelIdle();
    stopWatching();
  };
  const start = () => {
    stopWaiting();
    release = holdServices(parts);
  };
  const startAfterSplash = () => {
    if (!store.getState().appTemp.showSplash) start();
  };
  const cancelIdle = afterInteractions(start);
  const stopWatching = store.subscribe(startAfterSplash);
  startAfterSplash();
  return () => {
    stopWaiting();
    release?.();
  };
}

/** Gets ready what the first frame does without, and starts the services; undefined until all that stands. */
export function useLaterParts(): LaterParts | undefined {
  const [parts, setParts] = useState<LaterParts>();
  useEffect(() => {
    // The first frame is drawn before the next task.
    const timer = setTimeout(() => void load().then(setParts));
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => (parts ? startServices(parts) : undefined), [parts]);
  return parts;
}
