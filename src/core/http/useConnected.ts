import {useEffect, useId, useState} from 'react';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from './NetworkAPI';

const isConnectedNow = () => Boolean(NetworkAPI.userAccess.isConnected);

/** Whether the device has a network, followed while the component shows. */
export function useConnected(): boolean {
  const id = useId();
  const [isConnected, setConnected] = useState(isConnectedNow);
  useEffect(() => {
    // The network can have gone since the component was drawn.
    setConnected(isConnectedNow());
    return Events.subscribe(EventNames.InternetChange, id, setConnected);
  }, [id]);
  return isConnected;
}
