/*
 * Lists the members of a booth with the number of leads each has taken, and opens the leads of a
 * member on a press. Scans and external leads from the store are tallied together by userid, then
 * matched with the attendees found for the volunteer ids.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeesWithIds} from '@/state/appAttendees/appAttendeesSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** How many leads each member of the booth has taken. */
export function CapturedBy() {
  const {navigate} = useRootNavigation();
  const {scans, externalleads, volunteers} = useAppSelector(state => state.appUser.scanData);
  const members = useAppSelector(state => selAttendeesWithIds(state, {ids: volunteers}));
  // Map keys are compared without conversion, so a count is only found if userid and appuserid
  // have the same type: 7 and "7" are different keys.
  const counts = new Map<unknown, number>();
  // Userids 7, 7 and 9 give 2 for user 7 and 1 for user 9. Leads of someone outside members are
  // counted but not shown.
  for (const {userid} of [...scans, ...externalleads]) counts.set(userid, (counts.get(userid) ?? 0) + 1);
  const {kLeadCapturedBy, kName, KLeadsText} = LanguageText.dynamic;

  // A member without leads has no key in counts and shows 0.
  return (
    <View>
      <SKTextLabel text={kLeadCapturedBy} fontType="medium" accessibilityRole="header" style={styles.title} />
      <View style={[CommonStyles.flexRow, styles.row, BackgroundColor(SKColors.grey100)]}>
        <SKTextLabel text={kName} fontType="medium" fontSize={SKFontSize.size14} style={CommonStyles.flexOne} />
        <SKTextLabel text={KLeadsText} fontType="medium" fontSize={SKFontSize.size14} />
      </View>
      {members.map(({appuserid, username}) => (
        <CustomButton
          key={appuserid}
          onPress={() => navigate('MyLeads', {volunteerid: appuserid})}
          style={[CommonStyles.flexRow, styles.row, styles.member, BackgroundColor(), BorderColor(SKColors.grey100)]}
        >
          <SKTextLabel text={username} fontSize={SKFontSize.size14} numberOfLines={1} style={CommonStyles.flexOne} />
          <SKTextLabel text={`${counts.get(appuserid) ?? 0}`} fontType="medium" fontSize={SKFontSize.size14} />
        </CustomButton>
      ))}
    </View>
  );
}

/**
 * The heading and the members share row, which keeps their columns aligned; member adds just the
 * line beneath.
 */
const styles = StyleSheet.create({
  title: {marginTop: SKMargin.m24, marginBottom: SKMargin.m8},
  row: {alignItems: 'center', minHeight: 48, paddingHorizontal: SKMargin.m12, gap: SKMargin.m12},
  member: {borderBottomWidth: 1},
});
