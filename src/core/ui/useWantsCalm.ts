import {useEffect, useState} from 'react';
import {AccessibilityInfo} from 'react-native';

/** Whether the user's device asks for no motion beyond what is needed. */
export function useWantsCalm(): boolean {
  const [isCalm, setCalm] = useState(false);
  useEffect(() => {
    let isLeft = false;
    void AccessibilityInfo.isReduceMotionEnabled().then(isEnabled => {
      if (!isLeft) setCalm(isEnabled);
    });
    const following = AccessibilityInfo.addEventListener('reduceMotionChanged', setCalm);
    return () => {
      isLeft = true;
      following.remove();
    };
  }, []);
  return isCalm;
}
