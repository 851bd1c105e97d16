/*
 * Builds a sponsor's page from two sources. The row handed in gives the name and the description
 * at once, while useSponsorDetailsInfo brings the answers, the staff and the map for the same id.
 * The answers go into CompanyBody as children, so they stay out of sight while it shows its
 * spinner or its retry notice. Pulling the page down calls the same refresh as that retry.
 */
import {useContext} from 'react';
import {ScrollView, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {type InteractiveMapRecord} from '@/core/records/contentRecords';
import {type RowOf} from '@/core/storage/schema';
import {type SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {CompanyBody} from './components/CompanyBody';
import {DetailEntry} from './components/DetailEntry';
import {ExhibitorHeader} from './components/ExhibitorHeader';
import {useCompanyPage} from './useCompanyPage';
import {useSponsorDetailsInfo} from './useSponsorDetailsInfo';

/** A sponsor's page, with the answers of its profile in one column. */
export function SponsorDetailsUI({details}: {details: RowOf<typeof SponsorModel>}) {
  const {landscape} = useContext(ThemeContext);
  // The row calls its key sponsorid; it is renamed because the parts below take it as id.
  const {sponsorid: id, name, description} = details;
  const {navigate} = useRootNavigation();
  const page = useSponsorDetailsInfo(id);
  const {result, associatedusers, map} = page.details;
  // Called for its effects; nothing it may return is used here.
  useCompanyPage('sponsor', id, name);

  // A press without a map record does nothing, so the navigation below can count on one. The
  // redirect params tell the map screen which sponsor it was opened from.
  const openMap = (found: InteractiveMapRecord | undefined) => {
    if (found) navigate('InteractiveMap', {map: found, redirecttype: 'sponsor', redirectid: id});
  };
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<AppRefreshControl onRefresh={page.refresh} />}
        contentContainerStyle={landscape && CommonStyles.tabletSpecific}
      >
        <ExhibitorHeader
          type="sponsor"
          details={details}
          associatedUsers={associatedusers}
          interactiveMap={map}
          onPressMap={openMap}
        />
        <View style={[CommonStyles.paddingHorizontal12, {paddingBottom: 20}]}>
          <CompanyBody type="sponsor" id={id} name={name} about={description} staff={associatedusers} page={page}>
            {result.map((entry, index) => (
              <DetailEntry key={index} entry={entry} type="sponsor" id={id} />
            ))}
          </CompanyBody>
        </View>
      </ScrollView>
      <AccessDenied menu="sponsor" />
    </SafeAreaView>
  );
}
