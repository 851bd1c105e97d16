/*
 * Lays out a profile: header, private note, loading or retry state, and the answers of its form.
 * `useUserProfile` decides whose profile it is, whether it may be shown, and how loading stands;
 * the rest of the component follows from what that hook returns. Answers keep the order of the
 * form, with the interests drawn as tags in the place of their field.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {type UserRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {Spinner} from '@/core/ui/Spinner';
import {NoteAbout} from '@/features/exhibitors/components/NoteAbout';
import {SectionCard} from '@/features/exhibitors/components/SectionCard';
import {selUserInterests} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {TagsView} from '@/ui/pickers/TagsView';
import {useUserProfile} from '../useUserProfile';
import {ProfileAnswer} from './ProfileAnswer';
import {UserProfileHeader} from './UserProfileHeader';

type UserProfileUIProps = {
  /** 0 for none. */
  appuserid?: number;
  /** The signed-in user's own record, on their own page. */
  userInfo?: UserRecord;
  /**
   * Also drops the minimum height, so that the content alone sets the size.
   */
  hideHeader?: boolean;
};

/** The room that a profile's sheet leaves above itself. */
export const SHEET_TOP = 150;

/** What somebody tells about themselves. */
export function UserProfileUI({appuserid = 0, userInfo, hideHeader = false}: UserProfileUIProps) {
  // With a header, a window 800 high gives a body of at least 650, which leaves `SHEET_TOP` free.
  const {height} = useWindowDimensions();
  const {bottom} = useSafeAreaInsets();
  const {navigate} = useRootNavigation();
  // `mayShow` guards everything but the spinner, so a new part with personal data needs the same
  // check.
  const {isOwn, mayShow, attendee, profile, isLoading, isMissing, ask} = useUserProfile(appuserid, userInfo);
  // Until the profile has arrived, the selector gets undefined instead of a list of ids.
  const interests = useAppSelector(state =>
    selUserInterests(state, {interests: profile?.userinterests_by_appuserid?.map(({interestid}) => interestid)}),
  );
  // Owners also see their inactive answers; others get the active ones.
  const answers = profile?.form_responses?.filter(({isactive}) => isactive || isOwn) ?? [];

  return (
    <View
      style={[
        CommonStyles.hideOverflow,
        CommonStyles.roundedTop,
        BackgroundColor(SKColors.grey50),
        {paddingBottom: bottom},
        !hideHeader && {minHeight: height - SHEET_TOP},
      ]}
    >
      {mayShow && !hideHeader && attendee && <UserProfileHeader userMinInfo={attendee} />}
      <View style={[CommonStyles.paddingHorizontal12, styles.body]}>
        {mayShow && !isOwn && <NoteAbout id={appuserid} type="attendee" name={attendee?.username ?? ''} />}
        {isLoading && <Spinner size={32} style={[CommonStyles.alignSelfCenter, CommonStyles.marginVertical24]} />}
        {mayShow && isMissing && <NoAnswer onRetry={() => void ask()} />}
        {mayShow &&
          answers.map((field, index) => {
            // The field with the id 'interest' gives just the place and the label; its content
            // comes from `interests`.
            if (field.id !== 'interest') return <ProfileAnswer key={index} field={field} />;
            // Without this, a profile with no interests would show a card with a title and nothing
            // in it.
            if (!interests.length) return null;
            return (
              <SectionCard key={index} title={field.label ?? ''}>
                <TagsView arrTags={interests} onSelect={interest => navigate('AttendeesListByInterest', {interest})} />
              </SectionCard>
            );
          })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({body: {paddingBottom: 20}});
