/*
 * Backs a switch for push notifications that shows a flip at once and lets the real outcome
 * correct it. A flip runs togglePushes, which waits and then has NotificationService check the
 * status; the event that the hook subscribes to brings the answer back into the switch.
 */
import {useEffect, useState} from 'react';

import {NotificationService} from '@/app/services/NotificationService';
import {pause} from '@/core/common/pause';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {push} from '@/platform/push';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {store} from '@/state/store';
import {type Toggle} from './components/SettingRow';

/** The push service needs a moment before it knows its new state. */
const SETTLING_MS = 2000;

async function togglePushes(): Promise<void> {
  const userId = selUserId(store.getState());
  // Permission comes first, as opting in or out is only tried once it is there. After that the
  // direction follows isOptedIn, not the position of the switch.
  if (!(await push.hasPermission())) void NotificationService.setUserId(userId, true);
  else if (await push.isOptedIn()) push.optOut();
  else NotificationService.optIn(userId);
  await pause(SETTLING_MS);
  // Everybody who listens hears of the outcome, the switch too.
  await NotificationService.checkPushOptedStatus();
}

export function usePushSwitch(): Toggle {
  const [value, setValue] = useState(NotificationService.pushOpted);
  useEffect(() => Events.subscribe(EventNames.NotificationPushOptStatus, 'UserSettings', setValue), []);
  return {
    value,
    change: isOn => {
      setValue(isOn);
      void togglePushes();
    },
  };
}
