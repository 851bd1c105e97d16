import {useEffect, useId, useState} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from './NetworkAPI';

/** Whether the device has a network, followed while the component shows. */
export function useConnected(): boolean {
  const id = useId();
  const [isConnected, setConnected] = useState(() => Boolean(NetworkAPI.userAccess.isConnected));
  useEffect(() => Events.subscribe(EventNames.InternetChange, id, setConnected), [id]);
  return isConnected;
}
