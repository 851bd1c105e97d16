import {NavigationContext} from '@react-navigation/native';
import {useContext, useEffect, useEffectEvent} from 'react';

import {onBackPress} from '@/platform/backButton';
import {useScreenFocus} from './useScreenFocus';

type Handler = () => boolean;

const overlays: Handler[] = [];
const screens: Handler[] = [];
const rules: Handler[] = [];
let remove: (() => void) | undefined;

/** A handler may end others, itself included, while it runs. */
function pressed(): boolean {
  return [...rules, ...screens, ...overlays].reverse().some(handler => handler());
}

function register(handlers: Handler[], handler: Handler): () => void {
  handlers.push(handler);
  // The system asks the newest listener first, and the navigators add theirs whenever a drawer opens.
  remove?.();
  remove = onBackPress(pressed);
  return () => {
    handlers.splice(handlers.indexOf(handler), 1);
  };
}

/**
 * Takes part in the hardware back key while the component shows: overlays are asked first, newest first, then the
 * screen that has the focus, then drawer and stack. A handler gives true when it has taken the press.
 */
export function useBackPress(handler: Handler, isEnabled = true): void {
  const handlers = useContext(NavigationContext) ? screens : overlays;
  const isActive = useScreenFocus() && isEnabled;
  const onPress = useEffectEvent(handler);
  useEffect(() => (isActive ? register(handlers, () => onPress()) : undefined), [handlers, isActive]);
}

/** Says what the key does when neither an overlay nor a screen takes it. The returned function ends that. */
export function answerBackPress(rule: Handler): () => void {
  return register(rules, rule);
}
