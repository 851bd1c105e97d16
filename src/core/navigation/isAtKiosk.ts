import {navigationRef} from './navigationRef';
import {type RootScreens} from './routes';

const kiosks: (keyof RootScreens)[] = ['KioskScan', 'KioskScanJSPdf'];

/** Whether visitors stand at this device: nothing that comes up by itself, such as a push, may lead them out. */
export function isAtKiosk(): boolean {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return Boolean(root?.routes.some(({name}) => (kiosks as string[]).includes(name)));
}
