/*
 * Shows the dashboard of collected leads with its bottom bar, and loads the scans and asks for the
 * extra calls when it opens. It also serves as a way in: if the route brings an id, it passes
 * straight on to the form for that lead.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect} from 'react';
import {View} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {useLoaded} from '@/state/useLoaded';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {DashBoard} from './components/DashBoard';
import {LeadBottom} from './components/LeadBottom';

/** The home of booth staff who collect leads. */
export function LeadRetrival() {
  // The screen can be opened without params, hence the empty object.
  const {id, external} = useRoute<ScreenRoute<'LeadRetrival'>>().params ?? {};
  const {navigate, setParams} = useRootNavigation();
  useLoaded(fetchMyScans);
  useEffect(() => Events.trigger(EventNames.RefreshExtraCalls), []);
  useEffect(() => {
    // Clearing the params below runs this effect again, and that second run ends here.
    if (!id) return;
    // Otherwise the lead would open again after "back".
    setParams({id: undefined, external: undefined});
    // The same id means a leadid for an external lead and the appuserid of a person otherwise.
    if (external) navigate('ExternalLeadForm', {leadid: id});
    else navigate('LeadForm', {appuserid: id, leadAddMsg: true});
  }, [external, id, navigate, setParams]);

  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <DashBoard />
      <LeadBottom />
    </View>
  );
}
