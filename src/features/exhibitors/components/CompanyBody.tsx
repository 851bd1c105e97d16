/*
 * Stacks what follows the head of a company page: figures, note, description, then the company's
 * own answers and its staff. The first three don't wait for the details, so they can be read while
 * the rest loads. Answers and staff give way to a spinner during loading and to a retry notice
 * after a failure. Loading is tested first, so a retry shows the spinner even if hasFailed is
 * still set.
 */
import {type ReactNode} from 'react';
import {StyleSheet} from 'react-native';

import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {Spinner} from '@/core/ui/Spinner';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {type useCompanyDetails} from '../useCompanyDetails';
import {About} from './About';
import {NoteAbout} from './NoteAbout';
import {SectionCard} from './SectionCard';
import {Stats} from './Stats';

type CompanyBodyProps = {
  type: 'exhibitor' | 'sponsor';
  id: number;
  name: string;
  about: string | null;
  /** Booth staff who take part in networking. */
  staff: readonly AttendeeRecord[];
  /**
   * Picks just the four fields used here, so that the page hooks of exhibitors and sponsors both
   * fit, however their details differ.
   */
  page: Pick<ReturnType<typeof useCompanyDetails>, 'stats' | 'isLoading' | 'hasFailed' | 'refresh'>;
  /** What the company's own profile holds. */
  children: ReactNode;
};

/** What stands under the head of an exhibitor's and a sponsor's page. */
export function CompanyBody({type, id, name, about, staff, page, children}: CompanyBodyProps) {
  const {hasUserFeature} = EVENT_CONSTANTS;
  const {stats, isLoading, hasFailed, refresh} = page;
  const {kAbout, kBoothPersonnelText} = LanguageText.dynamic;
  // The staff card is left out for an empty list, as its title would otherwise stand over nothing.
  return (
    <>
      {hasUserFeature && stats && <Stats stats={stats} id={id} type={type} />}
      <NoteAbout type={type} id={id} name={name} />
      {Common.isHavingContent(about) && <About label={kAbout} details={about ?? ''} />}
      {isLoading ? (
        <Spinner size={32} style={[CommonStyles.alignSelfCenter, CommonStyles.marginVertical24]} />
      ) : hasFailed ? (
        <NoAnswer onRetry={refresh} />
      ) : (
        <>
          {children}
          {staff.length > 0 && (
            <SectionCard title={kBoothPersonnelText} style={styles.staff}>
              {staff.map(user => (
                <AttendeeCell key={user.appuserid} appuserid={user.appuserid} userInfo={user} showMessage />
              ))}
            </SectionCard>
          )}
        </>
      )}
    </>
  );
}

/**
 * In React Native paddingVertical goes before padding, so the sides stay at 0 and top and bottom
 * get m4.
 */
const styles = StyleSheet.create({staff: {padding: 0, paddingVertical: SKMargin.m4}});
