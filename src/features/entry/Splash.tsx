import {useAppSelector} from '@/state/hooks';
import {AppSplash} from './components/AppSplash';
import {EventSplash} from './components/EventSplash';

/** Shows while the app or an event starts. */
export function Splash() {
  const insideEvent = useAppSelector(state => state.appEvent.insideEvent);
  return insideEvent ? <EventSplash /> : <AppSplash />;
}
