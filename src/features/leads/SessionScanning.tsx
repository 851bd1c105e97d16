/*
 * Lets staff choose a session, scan attendees into it and work through the list of its entries.
 * All state and actions come from useSessionScanning; this component lays them out and opens the
 * sheet for a single entry. The scanner appears once a session is selected, and the same act
 * callback serves both the list rows and the sheet. In fast mode the counts and the list are left
 * out, so the scanner and the session field remain.
 */
import {useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionCheckinEntryRecord} from '@/core/records/checkinRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {device} from '@/platform/device';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {noAnswerOptions} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {SessionCounts} from './components/SessionCounts';
import {SessionEntry} from './components/SessionEntry';
import {SessionEntrySheet} from './components/SessionEntrySheet';
import {SessionScanner} from './components/SessionScanner';
import {useSessionScanning} from './useSessionScanning';

/** Where the staff takes attendance at the door of a session. */
export function SessionScanning() {
  // The rest object door gathers the hook's remaining members, among them scan, admit, refresh and
  // the waiting and loading flags. A member that is pulled out by name here is no longer found on
  // door.
  const {accessMode, isFast, selectedSession, entries, counts, hasFailed, act, ...door} = useSessionScanning();
  // The callback keeps its identity until accessMode or act changes, so rows get the same onPress
  // across other renders. Both must stay in the dependency list, or the sheet would open with
  // outdated rights or an outdated action.
  const showEntry = useCallback(
    (entry: SessionCheckinEntryRecord) =>
      void ScreenOverlayManager.showCustomComponent(SessionEntrySheet, {entry, accessMode, onAction: act}, true, {
        justifyContent: 'flex-end',
        label: LanguageText.dynamic.kAttendeeDetails,
      }),
    [accessMode, act],
  );
  // Without access nothing is drawn at all. The return sits below the hooks because React needs
  // them called in the same order on each render.
  if (accessMode === 'none') return null;

  const {kSelectSessionForScan, kAdminTool, kNoResultsFound, kAdminSessionCheckinEmptyText} = LanguageText.dynamic;
  // An empty list has two meanings. After a failure the texts come with a way to call refresh
  // again; otherwise they say that there are no results.
  const emptyTexts = hasFailed
    ? noAnswerOptions(() => void door.refresh())
    : {title: kNoResultsFound, subtitle: kAdminSessionCheckinEmptyText};
  // The admin button and the counts need a truthy sessionid, while the scanner only needs a
  // selected session, so the two conditions are not interchangeable. Tablets get six columns of
  // tiles and other devices one column of rows; numColumns and isTile both follow device.isTablet
  // and have to change together. List keys are built from userid, so each user may occur only once
  // in entries.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {selectedSession && (
        <SessionScanner
          isFast={isFast}
          onScan={door.scan}
          isWaiting={door.isWaiting}
          onChoose={id => void door.admit(id)}
        />
      )}
      <View style={[CommonStyles.row, styles.choice]}>
        <SKTextInput
          type="dropdown"
          accessibilityLabel={kSelectSessionForScan}
          placeholder={kSelectSessionForScan}
          value={selectedSession && Common.parseCurrentLanguageContent(selectedSession.title ?? '')}
          onFocus={() => void door.chooseSession()}
          style={CommonStyles.flexOne}
        />
        {selectedSession?.sessionid ? (
          <SKButton
            type="secondary"
            icon={SKIconType.gear}
            accessibilityLabel={kAdminTool}
            onPress={door.showAdminTool}
            style={CommonStyles.paddingHorizontal16}
          />
        ) : null}
      </View>
      {!isFast && (
        <>
          {selectedSession?.sessionid ? <SessionCounts capacity={selectedSession.capacity} {...counts} /> : null}
          <View style={CommonStyles.flexOne}>
            <RecyclingList
              data={entries}
              numColumns={device.isTablet ? 6 : 1}
              keyExtractor={({userid}) => `${userid}`}
              renderItem={({item}) => (
                <SessionEntry
                  entry={item}
                  accessMode={accessMode}
                  isTile={device.isTablet}
                  onPress={showEntry}
                  onAction={act}
                />
              )}
              refreshControl={<AppRefreshControl timeout={1000} onRefresh={() => void door.refresh()} />}
              ListEmptyComponent={
                <ListEmptyComponent loading={door.isLoading} image={images.blankContents.noUsers} {...emptyTexts} />
              }
            />
          </View>
        </>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  choice: {gap: SKMargin.m12, padding: SKMargin.m16},
});
