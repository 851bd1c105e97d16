/*
 * Chooses between two ways to promote attendance by the event setting new_profile_share; while the
 * settings are missing, the value is undefined and PromoteAttendeeOld is shown.
 */
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {DesignedCards} from './components/DesignedCards';
import {PromoteAttendeeOld} from './components/PromoteAttendeeOld';

/** Lets the user tell others of taking part. */
export function PromoteAttendee() {
  const isDesigned = useAppSelector(state => selEventSettings(state)?.custom_settings.new_profile_share);
  return isDesigned ? <DesignedCards /> : <PromoteAttendeeOld />;
}
