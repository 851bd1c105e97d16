/*
 * Lists the leads of the booth in tabs by type, with the ones still queued on the device in a tab
 * of their own. useLeadinfo supplies the types with their filtered leads and takes the search
 * text, while useLoaded fetches the scans behind them. Pressing a queued lead syncs it or, if that
 * has failed before, asks whether to retry or delete. A sync reports back through a callback that
 * returns to the first tab and loads the scans anew.
 */
import {useRoute} from '@react-navigation/native';
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useConnected} from '@/core/http/useConnected';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {showAlert} from '@/core/ui/showAlert';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fetchMyScans} from '@/state/appUser/appUserThunks';
import {type QueuedLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {useLoaded} from '@/state/useLoaded';
import {FilterButton} from '@/ui/filter/FilterButton';
import {useHeader} from '@/ui/header/useHeader';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useScreenWidth} from '@/ui/navigation/useScreenWidth';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {ExternalLeadCell} from './components/ExternalLeadCell';
import {LeadCell} from './components/LeadCell';
import {OfflineLeadCell} from './components/OfflineLeadCell';
import {exportMyLeads} from './exportMyLeads';
import {leadTypeName} from './leadTypeName';
import {isExternal, type LeadTypeRecord} from './leadTypes';
import {useLeadinfo} from './useLeadinfo';
import {useLeadSync} from './useLeadSync';

/** Other leads can change the order of the tabs, and what is selected stays. */
const keyOf = ({kind, name}: LeadTypeRecord) => `${kind} ${name}`;

/** What the booth has collected, and what still waits on the device. */
export function MyLeads() {
  const {volunteerid} = useRoute<ScreenRoute<'MyLeads'>>().params ?? {};
  const {navigate} = useRootNavigation();
  const {scans, externalleads, leadTypes, filterList, offlineLeads, searchLeads} = useLeadinfo(volunteerid);
  const isOnline = useConnected();
  const width = useScreenWidth();
  // Holds a key from keyOf and not an index. The empty start matches no key, since each contains a
  // space, so the first tab is shown.
  const [tab, setTab] = useState('');
  // Kept here because the search bar is unmounted on the offline tab; it gets its text back from
  // this when it returns.
  const [searched, setSearched] = useState('');

  const {isKnown, isLoading, refresh} = useLoaded(fetchMyScans);
  const syncOfflineLeads = useLeadSync(
    useCallback(() => {
      // Back to the first tab.
      setTab('');
      void refresh();
    }, [refresh]),
  );

  const {KLeadsText, KLeadText, kSearchText, kNoLeads, kSyncAll, kExportText} = LanguageText.dynamic;
  // Counts selected options over all sections: one selected in the first and two in the second
  // give 3 on the button.
  const filterCount = filterList.flatMap(({data}) => data).filter(({selected}) => selected).length;
  const hasScans = scans.length > 0;
  // Looks at the unfiltered leads, so the tabs stay when a search or filter leaves nothing to
  // show.
  const hasLeads = hasScans || externalleads.length > 0;
  const filter = {type: 'myleads', selectOnlyOne: true};
  useHeader({text: KLeadsText, right: hasScans && <FilterButton count={filterCount} filter={filter} />});

  const pressOffline = useCallback(
    (lead: QueuedLead) => {
      // A lead that has not failed is sent at once; only a failed one needs a decision.
      if (!lead.failed) return void syncOfflineLeads(lead);
      // Read at the press and not at render, so the callback does not hold on to texts of an
      // earlier language.
      const {kSyncFailed, kLeadSyncFailMsg, kTryAgain, kDeleteText} = LanguageText.dynamic;
      showAlert(
        {
          title: kSyncFailed,
          subtitle: kLeadSyncFailMsg,
          primary: kTryAgain,
          secondary: kDeleteText,
          // Everything but "primary" takes the deleting path, so a further button would need a
          // case of its own.
          onPress: button => (button === 'primary' ? void syncOfflineLeads(lead) : settleOfflineLead(lead.token, true)),
        },
        true,
        true,
      );
    },
    [syncOfflineLeads],
  );
  const openExternal = useCallback((leadid: number) => navigate('ExternalLeadForm', {leadid}), [navigate]);

  // A tab can go while it is selected.
  const type = leadTypes.find(each => keyOf(each) === tab) ?? leadTypes[0];
  // leadTypes must hold at least one type, even with no leads at all, because the fallback to its
  // first entry is read here without a check.
  const isOffline = type.kind === 'offline';
  // The offline tab counts the queue, the others what is left after filtering. The line reads in
  // the singular for exactly 1; 0 and 2 both take the plural.
  const count = isOffline ? offlineLeads.length : type.filtered.length;
  const countLine = (
    <SKTextLabel
      text={`${count} ${count === 1 ? KLeadText : KLeadsText}`}
      fontSize={SKFontSize.size14}
      color={SKColors.grey400}
      style={styles.count}
    />
  );
  // Shared by both lists below. Their different keys make React build a new list when the tab
  // changes between queued and stored leads, as the rows have nothing in common.
  const list = {
    refreshControl: <AppRefreshControl onRefresh={() => void refresh()} />,
    ListHeaderComponent: countLine,
    contentContainerStyle: CommonStyles.paddingHorizontal12,
  };
  // When there is nothing to list, the empty text appears if the scans are known or some leads
  // exist that a filter hides; otherwise NoAnswer shows the loading or offers a retry. Row keys
  // carry "card" or "scan", since a leadid and a scan id can be the same number. extraData makes
  // the queued rows follow the connection, which is not part of their data. Syncing everything is
  // offered only online, exporting only if the tab has leads.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {hasLeads || offlineLeads.length ? (
        <ScrollableSegment
          data={leadTypes.map(each => ({name: leadTypeName(each), color: each.color}))}
          selectedIndex={leadTypes.indexOf(type)}
          onPress={place => setTab(keyOf(leadTypes[place]))}
          icons
          customWidth={Math.max(width / 4, 96)}
          textAligin="center"
        />
      ) : null}
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        {!isOffline && (
          <AppSearchBar
            placeholder={kSearchText}
            defaultValue={searched}
            onSearch={text => {
              // The text is kept as typed for the field, while the search gets it without outer
              // blanks: " ann " searches for "ann".
              setSearched(text);
              searchLeads(text.trim());
            }}
            style={CommonStyles.marginHorizontal12}
          />
        )}
        {type.filtered.length + offlineLeads.length === 0 ? (
          isKnown || hasLeads ? (
            <ListEmptyComponent title={KLeadsText} subtitle={kNoLeads} image={images.blankContents.noUsers} />
          ) : (
            <NoAnswer loading={isLoading} image={images.blankContents.noUsers} onRetry={() => void refresh()} />
          )
        ) : isOffline ? (
          <RecyclingList
            key="offline"
            {...list}
            data={offlineLeads}
            extraData={isOnline}
            keyExtractor={({token}) => token}
            renderItem={({item}) => <OfflineLeadCell item={item} isonline={isOnline} onPress={pressOffline} />}
          />
        ) : (
          <RecyclingList
            key="leads"
            {...list}
            data={type.filtered}
            getItemType={lead => Number(isExternal(lead))}
            keyExtractor={lead => (isExternal(lead) ? `card ${lead.leadid}` : `scan ${lead.id}`)}
            renderItem={({item}) =>
              isExternal(item) ? <ExternalLeadCell item={item} onPress={openExternal} /> : <LeadCell item={item} />
            }
          />
        )}
        {isOffline
          ? isOnline && (
              <SKButton
                icon={SKIconType.repeat}
                text={kSyncAll}
                onPress={() => void syncOfflineLeads()}
                style={styles.button}
              />
            )
          : type.filtered.length > 0 && (
              <SKButton icon={SKIconType.download} text={kExportText} onPress={exportMyLeads} style={styles.button} />
            )}
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  count: {marginVertical: SKMargin.m8},
  button: {margin: SKMargin.m12},
});
