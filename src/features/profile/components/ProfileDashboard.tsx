/*
 * Picks a dashboard by type and feeds it with the record tied to the user. The exhibitor and
 * sponsor paths read an id from the user info, look up the row with that id and hand both to the
 * same company dashboard. The speaker path takes its record from the app state instead and draws
 * it as a single grid cell.
 */
import {useState} from 'react';
import {View} from 'react-native';

import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SpeakerGridCell} from '@/features/agenda/components/SpeakerGridCell';
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {CompanyDashboard} from './CompanyDashboard';

/** What the user stands for beside themselves: a company with its figures, or a speaker. */
export function ProfileDashboard({type}: {type: 'exhibitor' | 'sponsor' | 'speaker'}) {
  // Each case is a component of its own, so only the hooks of the chosen one run.
  if (type === 'exhibitor') return <ExhibitorDashboard />;
  return type === 'sponsor' ? <SponsorDashboard /> : <SpeakerDashboard />;
}

function ExhibitorDashboard() {
  // A missing id becomes 0, because the row hook below has to be called on every render, with or
  // without a company.
  const id = useAppSelector(state => selUserInfo(state)?.exhibitoridfk) ?? 0;
  return <CompanyDashboard type="exhibitor" id={id} details={useLiveRow(ExhibitorModel, id)} />;
}

function SponsorDashboard() {
  const id = useAppSelector(state => selUserInfo(state)?.sponsoridfk) ?? 0;
  return <CompanyDashboard type="sponsor" id={id} details={useLiveRow(SponsorModel, id)} />;
}

function SpeakerDashboard() {
  const speaker = useAppSelector(state => selSpeakerById(state, {id: selUserInfo(state)?.speakeridfk}));
  // Starts at 0 and gets its real value from onLayout, so a cell drawn before the first layout is
  // drawn again with the measured height.
  const [height, setHeight] = useState(0);
  return (
    <View onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)} style={CommonStyles.flexOne}>
      {speaker && <SpeakerGridCell item={speaker} index={0} totalSpeakers={1} height={height} />}
    </View>
  );
}
