import {useEffect} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {navigationRef} from '@/core/navigation/navigationRef';
import {answerBackPress} from '@/core/navigation/useBackPress';
import {welcomeNextTouch} from '@/core/ui/TouchGuard';
import {leaveApp} from '@/platform/backButton';
import {showSystemToast} from '@/platform/systemToast';

const SECOND_PRESS_MS = 1000;

let lastPress = -SECOND_PRESS_MS;

/** An event's splash, and a screen that must not be left, take the back key like the first one. */
function isAtStart(): boolean {
  if (!navigationRef.isReady()) return true;
  const params = navigationRef.getCurrentRoute()?.params as {disableBack?: boolean} | undefined;
  return params?.disableBack === true || navigationRef.getRootState()?.index === 0;
}

function pressed(): boolean {
  if (!isAtStart()) {
    navigationRef.goBack();
    welcomeNextTouch();
    return true;
  }
  const now = performance.now();
  if (now - lastPress < SECOND_PRESS_MS) {
    leaveApp();
    return true;
  }
  lastPress = now;
  requestAnimationFrame(() => showSystemToast(LanguageText.dynamic.kPressAgainToExit));
  return true;
}

/**
 * What the back key does when no overlay and no screen takes it: one screen back and, from the first one, out of the
 * app at the second press. A new container of screens asks for the key itself, so the rule is then given again.
 */
export function useExitRule(container: string): void {
  useEffect(() => answerBackPress(pressed), [container]);
}
