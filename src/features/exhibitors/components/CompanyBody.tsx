import {type ReactNode} from 'react';
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {hasScreen} from '@/core/navigation/routes';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {type ExhibitorStatsRecord} from '@/core/records/companyRecords';
import {type NoteRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {Spinner} from '@/core/ui/Spinner';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {About} from './About';
import {ExhibitorSection} from './ExhibitorSection';
import {Notes} from './Notes';
import {SectionCard} from './SectionCard';
import {Stats} from './Stats';

type CompanyBodyProps = {
  type: 'exhibitor' | 'sponsor';
  id: number;
  name: string;
  about: string | null;
  note?: NoteRecord;
  stats?: ExhibitorStatsRecord;
  /** Booth staff who take part in networking. */
  staff: readonly AttendeeRecord[];
  isLoading: boolean;
  /** What the company's own profile holds. */
  children: ReactNode;
};

/** What stands under the head of an exhibitor's and a sponsor's page. */
export function CompanyBody({type, id, name, about, note, stats, staff, isLoading, children}: CompanyBodyProps) {
  const isLoggedIn = useAppSelector(selIsLoggedIn);
  const {hasUserFeature} = EVENT_CONSTANTS;
  const {kViewOrEdit, kAddNote, kAbout, kBoothPersonnelText} = LanguageText.dynamic;
  const openNote = () => {
    if (isLoggedIn) NavigationUtil.navigate('NotesDetail', {note, associate: {id, type, name}});
    else Events.trigger(EventNames.OpenSignIn);
  };
  return (
    <>
      {hasUserFeature && stats && <Stats stats={stats} id={id} type={type} />}
      {hasUserFeature?.notes && hasScreen('NotesDetail') && (
        <Notes note={note} title={note ? kViewOrEdit : kAddNote} onPress={openNote} />
      )}
      {Common.isHavingContent(about) && <About label={kAbout} details={about ?? ''} />}
      {isLoading ? (
        <Spinner size={32} style={[CommonStyles.alignSelfCenter, CommonStyles.marginVertical24]} />
      ) : (
        <>
          {children}
          {staff.length > 0 && (
            <>
              <ExhibitorSection title={kBoothPersonnelText} />
              <SectionCard style={styles.staff}>
                {staff.map(user => (
                  <AttendeeCell key={user.appuserid} appuserid={user.appuserid} userInfo={user} showMessage />
                ))}
              </SectionCard>
            </>
          )}
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({staff: {padding: 0, paddingVertical: SKMargin.m4}});
