import {useEffect, useRef, useSyncExternalStore} from 'react';

/*
 * The camera package shares one camera among its views, and a view that goes stops it for all. So only one scanner has
 * a view at a time: the one that was opened last. The next one gets its own when the former view is surely gone.
 */

interface Scanner {
  isActive: boolean;
}

/** The system clears a view away with the next picture that it draws. */
const CLEARED_AFTER = 250;

/** Those that run, in the order in which they were opened. */
const scanners = new Set<Scanner>();
const listeners = new Set<() => void>();
let owner: Scanner | undefined;
let clearing: ReturnType<typeof setTimeout> | undefined;

function setOwner(next: Scanner | undefined): void {
  owner = next;
  listeners.forEach(listener => listener());
}

function nextOwner(): Scanner | undefined {
  const active = Array.from(scanners).findLast(({isActive}) => isActive);
  return active ?? (owner && scanners.has(owner) ? owner : undefined);
}

function clearView(): void {
  setOwner(undefined);
  clearTimeout(clearing);
  clearing = setTimeout(() => {
    clearing = undefined;
    setOwner(nextOwner());
  }, CLEARED_AFTER);
}

/** Gives the camera to whom it belongs now. */
function settle(): void {
  const next = nextOwner();
  if (clearing !== undefined || next === owner) return;
  if (owner) clearView();
  else setOwner(next);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Has the scanner that holds the camera draw a new one. */
export function renewCamera(): void {
  if (owner) clearView();
}

/**
 * Tells whether a scanner may draw its camera now. It is in line for it while it runs, and comes before the others
 * while it is active.
 */
export function useOneCamera(isRunning: boolean, isActive: boolean): boolean {
  const {current: scanner} = useRef<Scanner>({isActive: false});
  useEffect(() => {
    if (!isRunning) return undefined;
    scanners.add(scanner);
    return () => {
      scanners.delete(scanner);
      settle();
    };
  }, [scanner, isRunning]);
  useEffect(() => {
    scanner.isActive = isActive;
    settle();
  }, [scanner, isRunning, isActive]);
  return useSyncExternalStore(subscribe, () => owner === scanner);
}
