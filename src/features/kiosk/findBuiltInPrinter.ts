import {SunmiCustomModule} from '@/platform/printer';
import {setSunmiPOS} from '@/state/appTemp/appTempSlice';
import {store} from '@/state/store';

const readStatus = () => SunmiCustomModule.getPrinterStatus().catch(() => undefined);

/** Notes whether the device has a printer of its own. Other devices answer with nothing, or not at all. */
export async function findBuiltInPrinter(): Promise<void> {
  const status = await readStatus();
  store.dispatch(setSunmiPOS(status && {...status}));
}

/** Notes how it is by now: its paper ends, and somebody puts in more. One that says nothing for a moment is still there. */
export async function lookAtBuiltInPrinter(): Promise<void> {
  const status = await readStatus();
  if (status) store.dispatch(setSunmiPOS({...status}));
}
