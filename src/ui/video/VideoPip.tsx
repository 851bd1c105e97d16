import {useAppSelector} from '@/state/hooks';
import {FloatingVideo} from './FloatingVideo';

/** The floating player, above every screen while there is something for it to play. */
export function VideoPip() {
  const info = useAppSelector(state => state.appTemp.pipInfo);
  return info ? <FloatingVideo info={info} /> : null;
}
