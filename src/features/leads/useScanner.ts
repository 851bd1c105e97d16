import {useCallback, useEffect, useRef, useState} from 'react';

import {selVolunteerInfo} from '@/state/appUser/appUserSelectors';
import {validateQR} from '@/state/operations/qrOperations';
import {currentStay, isCurrentStay} from '@/state/stay';
import {store} from '@/state/store';
import {openScanned} from './openScanned';
import {scanLead} from './scanLead';

const PAUSE_MS = 500;

async function handle(text: string): Promise<void> {
  if (selVolunteerInfo(store.getState())) return scanLead(text);
  const stay = currentStay();
  const result = await validateQR(text);
  if (isCurrentStay(stay)) openScanned(result);
}

/** Takes one code at a time: while one is handled, and for a moment after it, no other counts. */
export function useScanner() {
  const [isArmed, setArmed] = useState(true);
  // The camera reports a code with every picture, more often than the screen is drawn.
  const isBusy = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const scan = useCallback((text: string) => {
    if (isBusy.current) return;
    isBusy.current = true;
    setArmed(false);
    void handle(text).finally(() => {
      timer.current = setTimeout(() => {
        isBusy.current = false;
        setArmed(true);
      }, PAUSE_MS);
    });
  }, []);
  return {isArmed, scan};
}
