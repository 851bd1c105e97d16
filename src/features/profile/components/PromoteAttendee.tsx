import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {DesignedCards} from './DesignedCards';
import {PromoteAttendeeOld} from './PromoteAttendeeOld';

/** Lets the user tell others of taking part. With the type "badge" it shows the user's badges. */
export function PromoteAttendee({type}: {type?: 'badge'}) {
  const isDesigned = useAppSelector(state => selEventSettings(state)?.custom_settings.new_profile_share);
  return type || isDesigned ? <DesignedCards type={type} /> : <PromoteAttendeeOld />;
}
