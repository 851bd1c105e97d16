/*
 * Draws a greeting, the organiser's tools and a searchable list of the user's other events, and
 * moves the user into the event they tap. Rows, search and the two empty states come from
 * useOtherEvents, which the screen only draws. A tap on a card passes through confirmSwitch, which
 * needs the user's address and asks for consent, and then through switchTo, which dispatches the
 * switch. Both of these live outside the component and read the store directly, so they see its
 * state at the moment of the tap.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type EventItem, type EventRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {askFirst} from '@/core/ui/askFirst';
import {SKKeyboardAvoidingView} from '@/core/ui/SKKeyboardAvoidingView';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {switchUserToEvent} from '@/state/appUser/signInOperations';
import {useAppSelector} from '@/state/hooks';
import {showError, showNoAnswer} from '@/state/operations/showError';
import {store} from '@/state/store';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {AdminActions} from './components/AdminActions';
import {EventCard} from './components/EventCard';
import {useOtherEvents} from './useOtherEvents';

/**
 * The rows mix plain strings with events, and a string is a section heading. The same test decides
 * the recycling type, so that a heading's view is not reused for a card.
 */
const isHeading = (row: unknown) => typeof row === 'string';

/**
 * The promise of a dispatched thunk resolves even when the thunk fails, so a try/catch here would
 * miss the failure. The request status in meta is what tells the two ends apart.
 */
async function switchTo(event: EventItem, email: string): Promise<void> {
  const {meta} = await store.dispatch(switchUserToEvent({event: event as EventRecord, email}));
  if (meta.requestStatus === 'rejected') showNoAnswer();
}

/**
 * As a function of the module it keeps its identity between renders, so each card gets the same
 * onPress.
 */
function confirmSwitch(event: EventItem): void {
  const {kSwitchEventConfirm, kYesText, kNoText, kEmailNotRegistered} = LanguageText.dynamic;
  // People are known to other events by their address.
  const email = selUserInfo(store.getState())?.email;
  // Without an address there is nothing to look the user up by, so the question is never asked. A
  // missing user and an empty address end here alike.
  if (!email) return showError(kEmailNotRegistered);
  // The address read above is handed on as it is, so the switch uses the account that was there
  // when the card was tapped.
  askFirst({title: kSwitchEventConfirm, primary: kYesText, secondary: kNoText}, () => switchTo(event, email));
}

/** Leads to the user's other events and to the tools of organisers. */
export function SwitchEvent() {
  const user = useAppSelector(selUserInfo);
  // The search field hangs on hasOthers and not on the rows, so a search that empties the list
  // need not take its own field away.
  const {hasOthers, rows, isMissing, hasFailed, search, fetchAllEvents} = useOtherEvents();
  const {kWelcomeBackText, kSwitchEvents, kNoResultsFound} = LanguageText.dynamic;

  return (
    <SKKeyboardAvoidingView shiftKB style={[CommonStyles.flexOne, BackgroundColor()]}>
      <View style={[CommonStyles.narrow, styles.greeting]}>
        <SKTextLabel text={kWelcomeBackText} color={SKColors.grey400} />
        <SKTextLabel text={user?.username} fontType="medium" fontSize={SKFontSize.size20} />
      </View>
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          data={rows}
          getItemType={row => (isHeading(row) ? 'heading' : 'event')}
          keyExtractor={row => (typeof row === 'string' ? row : `${row.eventid}`)}
          refreshControl={<AppRefreshControl onRefresh={fetchAllEvents} />}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[CommonStyles.narrow, styles.list]}
          renderItem={({item}) =>
            typeof item === 'string' ? (
              <SKTextLabel
                text={item.toUpperCase()}
                fontType="bold"
                fontSize={SKFontSize.size10}
                accessibilityRole="header"
                style={CommonStyles.marginVertical12}
              />
            ) : (
              <EventCard item={item} onPress={confirmSwitch} />
            )
          }
          ListEmptyComponent={
            <>
              {isMissing && <SKTextLabel text={kNoResultsFound} color={SKColors.grey400} />}
              {hasFailed && <NoAnswer onRetry={() => void fetchAllEvents()} />}
            </>
          }
          ListHeaderComponent={
            <>
              <AdminActions />
              {hasOthers && (
                <>
                  <SKTextLabel text={kSwitchEvents} fontType="medium" accessibilityRole="header" />
                  <AppSearchBar onSearch={search} style={styles.search} />
                </>
              )}
            </>
          }
        />
      </View>
    </SKKeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  greeting: {paddingHorizontal: SKMargin.m24, paddingVertical: SKMargin.m16, gap: SKMargin.m4},
  list: {paddingHorizontal: SKMargin.m24, paddingBottom: SKMargin.m24},
  search: {marginHorizontal: 0},
});
