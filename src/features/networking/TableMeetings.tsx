/*
 * Shows the user's meetings and, when the store holds public ones, a switch that lays these over
 * them. The public meetings are loaded on this screen, and their total decides whether the switch
 * appears. The user's own list stays mounted beneath, so it keeps its state while the other is
 * looked at. The header leads to the search and, if allowed, to the settings.
 */
import {useRoute} from '@react-navigation/native';
import {useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {MenuScreen} from '@/features/common/components/MenuScreen';
import {selEventSettings, selMenuUserAccess} from '@/state/appEvent/appEventSelectors';
import {fetchPublicMeetings} from '@/state/appTemp/appTempThunks';
import {useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {useDrawerNavigation} from '@/ui/navigation/useDrawerNavigation';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';
import {Meetings} from './components/Meetings';
import {PublicMeetings} from './components/PublicMeetings';

const {Menu, None, Search, Settings} = NavButtonType;

/** The event's meetings: those of the user, and those that are open to everybody. */
export function TableMeetings() {
  useFocusAnalytics('meetings');
  const {title} = useRoute<ScreenRoute<'Meetings'>>().params;
  const {navigate} = useDrawerNavigation();
  // Only the loading state is taken from here. The meetings themselves are read from the store, so
  // those already held show the switch while a new request is still running.
  const {isLoading} = useLoaded(fetchPublicMeetings);
  // No record yet and a total of 0 both count as no public meetings.
  const hasPublic = useAppSelector(state => (state.appTemp.publicMeetings?.total ?? 0) > 0);
  // The switch must not push the list down when it comes.
  const isAwaited = useAppSelector(state => state.appOther.hasPublicMeetings ?? true) && isLoading;
  // Both conditions are needed: the event must let users set their preferences, and this user must
  // have access to the meetings menu.
  const hasSettings = useAppSelector(
    state =>
      Boolean(selEventSettings(state)?.meetingsettings?.allow_user_preference) &&
      Boolean(selMenuUserAccess(state, {menu: 'meetings'})),
  );
  // 0 stands for the user's own meetings and 1 for the public ones, in the order of the tabs. The
  // index outlives the switch: if the public meetings vanish and come back, the choice is still
  // there.
  const [index, setIndex] = useState(0);
  // Shared by MenuScreen and the user's own list; the public list on top does not get it.
  const list = useRef<unknown>(null);

  useHeader({
    text: title,
    left: Menu,
    right: hasSettings ? Settings : None,
    secondRight: Search,
    actions: {[Settings]: () => navigate('MeetingSetting')},
  });

  const {kMyMeetings, kPublicMeetings} = LanguageText.dynamic;
  return (
    <MenuScreen refList={list}>
      {(hasPublic || isAwaited) && (
        <View style={[CommonStyles.alignCenter, styles.switch]}>
          {hasPublic && (
            <SegmentedControl
              tabs={[kMyMeetings, kPublicMeetings]}
              currentIndex={index}
              onChange={setIndex}
              activeTextColor={SKColors.grey700}
              textColor={SKColors.grey300}
              style={[styles.segments, BackgroundColor(SKColors.grey100)]}
            />
          )}
        </View>
      )}
      <View style={CommonStyles.flexOne}>
        <Meetings includeTable refList={list} />
        {/* Without the switch there would be no way back from it. */}
        {hasPublic && index > 0 && <PublicMeetings style={StyleSheet.absoluteFill} />}
      </View>
    </MenuScreen>
  );
}

/**
 * The fixed height holds the space for the switch while it is awaited. With an unknown answer an
 * empty strip of 61 stands there first; a total of 3 then fills it without a shift, and a total of
 * 0 removes it.
 */
const styles = StyleSheet.create({
  switch: {height: 61, justifyContent: 'center'},
  segments: {maxWidth: 600},
});
