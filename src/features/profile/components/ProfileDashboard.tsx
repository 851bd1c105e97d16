import {useState} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SpeakerGridCell} from '@/features/agenda/components/SpeakerGridCell';
import {useExhibitorDetailsInfo} from '@/features/exhibitors/useExhibitorDetailsInfo';
import {useSponsorDetailsInfo} from '@/features/exhibitors/useSponsorDetailsInfo';
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {CompanyDashboard} from './CompanyDashboard';

/** What the user stands for beside themselves: a company with its figures, or a speaker. */
export function ProfileDashboard({type}: {type: 'exhibitor' | 'sponsor' | 'speaker'}) {
  if (type === 'exhibitor') return <ExhibitorDashboard />;
  return type === 'sponsor' ? <SponsorDashboard /> : <SpeakerDashboard />;
}

function ExhibitorDashboard() {
  const id = useAppSelector(state => selUserInfo(state)?.exhibitoridfk) ?? 0;
  const {exhibitor, exhibitorStats, fetchExhibitorStats} = useExhibitorDetailsInfo(id);
  return (
    <CompanyDashboard
      type="exhibitor"
      id={id}
      details={exhibitor}
      stats={exhibitorStats}
      fetchStats={fetchExhibitorStats}
    />
  );
}

function SponsorDashboard() {
  const id = useAppSelector(state => selUserInfo(state)?.sponsoridfk) ?? 0;
  const {sponsor, sponsorStats, fetchSponsorStats} = useSponsorDetailsInfo(id);
  return (
    <CompanyDashboard type="sponsor" id={id} details={sponsor} stats={sponsorStats} fetchStats={fetchSponsorStats} />
  );
}

function SpeakerDashboard() {
  const speaker = useAppSelector(state => selSpeakerById(state, {id: selUserInfo(state)?.speakeridfk}));
  const [height, setHeight] = useState(0);
  return (
    <View onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)} style={CommonStyles.flexOne}>
      {speaker && <SpeakerGridCell item={speaker} index={0} totalSpeakers={1} height={height} />}
    </View>
  );
}
