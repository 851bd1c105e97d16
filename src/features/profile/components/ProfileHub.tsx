/*
 * Builds the top of the user's own profile from the user record and from counts and permissions in
 * the app state. These decide which tiles go into two rows, and a row without tiles is not drawn.
 * Below them comes a button for each company or speaker id in the record, which opens the matching
 * profile. Nothing is stored here, so a change in the store or the record is enough to bring the
 * tiles up to date.
 */
import {StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type UserRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {UserProfileHeader} from '@/features/networking/components/UserProfileHeader';
import {selHasScanFeature, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {selVolunteerInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {StatBlock} from './StatBlock';

/** The head of the own profile: who the user is, and the ways to what is theirs. */
export function ProfileHub({user}: {user: UserRecord}) {
  const {navigate, push} = useRootNavigation();
  // An absent list counts as 0. The selector returns the length and not the list, so a change that
  // leaves the count alone causes no render.
  const scans = useAppSelector(state => state.appUser.scanData.scans?.length ?? 0);
  const bookmarks = useAppSelector(state => state.appUser.bookmarks.length);
  // The tab alone is not enough for the tile: the user must also hold at least one ticket.
  const hasTickets = useAppSelector(state => state.appEvent.appTabs.some(({type}) => type === 'tickets'));
  const canScan = useAppSelector(state => selHasScanFeature(state));
  const isBoothStaff = useAppSelector(state => Boolean(selVolunteerInfo(state)));
  // Access to either the schedule or the meetings is enough, as both lead to the one agenda tile.
  const hasAgenda = useAppSelector(state =>
    Boolean(selMenuUserAccess(state, {menu: 'schedule'}) || selMenuUserAccess(state, {menu: 'meetings'})),
  );
  const texts = LanguageText.dynamic;
  const tickets = user.my_tickets?.length ?? 0;
  // A user with volunteer info is sent to MyLeads, anyone else to MyScans. The tile's title and
  // count are the same for both.
  const scanScreen = isBoothStaff ? 'MyLeads' : 'MyScans';

  // An entry is either a tile or a falsy value, and the some(Boolean) test below drops a row of
  // falsy values together with its margin. The comparison tickets > 0 matters: it gives false for
  // an empty list, whereas a bare 0 would reach React as text outside a text element, which React
  // Native rejects.
  const rows = [
    [
      hasTickets && tickets > 0 && (
        <StatBlock
          key="tickets"
          fontname="ticket"
          title={texts.kMyTicketsOrders}
          value={tickets}
          onPress={() => navigate('MyTickets')}
        />
      ),
      canScan && (
        <StatBlock
          key="scans"
          fontname="qrcode"
          title={texts.kMyScansText}
          value={scans}
          onPress={() => navigate(scanScreen)}
        />
      ),
    ],
    [
      hasAgenda && (
        <StatBlock key="agenda" fontname="calendar-days" title={texts.kMyActivity} onPress={() => navigate('Agenda')} />
      ),
      EVENT_CONSTANTS.hasUserFeature?.bookmarks && (
        <StatBlock
          key="bookmarks"
          fontname="bookmark"
          title={texts.kBookmarkText}
          value={bookmarks}
          onPress={() => navigate('Bookmark')}
        />
      ),
    ],
  ];
  // A falsy id, so 0 as well as null, leaves its button out: a user with only an exhibitoridfk of
  // 12 sees one button. The const assertion keeps the types as literals instead of widening them
  // to string, so push gets one of three known names.
  const profiles = [
    ['exhibitor', user.exhibitoridfk, texts.kExhibitorDashboard],
    ['sponsor', user.sponsoridfk, texts.kSponsorDashboard],
    ['speaker', user.speakeridfk, texts.kMySpeakerProfile],
  ] as const;

  return (
    <View style={[CommonStyles.paddingAverage, styles.hub]}>
      <View style={[CommonStyles.hideOverflow, styles.head]}>
        <UserProfileHeader userMinInfo={user} />
      </View>
      {rows.map((tiles, place) =>
        tiles.some(Boolean) ? (
          <View key={place} style={[CommonStyles.flexRow, styles.row]}>
            {tiles}
          </View>
        ) : null,
      )}
      {profiles.map(([type, id, title]) =>
        id ? (
          <SKButton
            key={type}
            type="secondary"
            text={title}
            icon={SKIconType.arrowUpRight}
            iconPosition="suffix"
            fontSize={SKFontSize.size12}
            onPress={() => push('MyProfile', {type})}
            style={CommonStyles.marginTop8}
          />
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  hub: {paddingBottom: 0},
  head: {borderRadius: 16},
  row: {gap: SKMargin.m12, marginTop: SKMargin.m12},
});
