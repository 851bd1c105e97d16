/*
 * Lists the questions of a session and loads them again every ten seconds while the app is active.
 * The list holds only ids from the store and each cell looks up its own question, so a load
 * reaches the screen through the store. Moderators also load the questions that aren't published,
 * and get a switch above the list for publishing without approval.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {duringStay} from '@/core/stay';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {currentAppState} from '@/platform/appState';
import {updateLiveQnaAutoPublish} from '@/state/appEvent/appEventThunks';
import {selHasPosts, selPostIds} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchLiveQnA} from '@/state/appNetworking/appNetworkingThunks';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {useLoaded} from '@/state/useLoaded';
import {SKSwitch} from '@/ui/input/SKSwitch';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {LiveQACell} from './LiveQACell';

type LiveQAListUIProps = {
  sessionid: number;
  /** The user moderates the session: questions that wait for approval show too. */
  isAdmin: boolean;
};

/**
 * The interval first fires after this span, not when the list appears.
 */
const RELOAD_MS = 10_000;

/** The questions of a session, which come in and rise while people ask and like. */
export function LiveQAListUI({sessionid, isAdmin}: LiveQAListUIProps) {
  // An empty `ids` can mean that nobody has asked or that no answer has come yet; `isKnown` tells
  // the two apart. Both selectors must get the same type and session for that.
  const ids = useAppSelector(state => selPostIds(state, {type: 'liveqna', of: sessionid}));
  const isKnown = useAppSelector(state => selHasPosts(state, {type: 'liveqna', of: sessionid}));
  // The request differs by role: moderators ask for all questions, others for published ones. That
  // is why `isAdmin` goes along as the second argument.
  const {hasFailed, refresh} = useLoaded(() => fetchLiveQnA({sessionid, onlypublished: !isAdmin}), isAdmin);
  // A new `refresh` starts a new timer, and the cleanup stops the one before. Without it, old
  // timers would pile up and go on after the list has left the screen.
  useEffect(() => {
    // The app state is read at each tick, not when the timer starts, so a tick in the background
    // is skipped and a later one loads again.
    const reload = duringStay(() => {
      if (currentAppState() === 'active') void refresh();
    });
    const timer = setInterval(reload, RELOAD_MS);
    return () => clearInterval(timer);
  }, [refresh]);

  const {kLiveQAText, kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  // While nothing is known, the empty list shows loading until `hasFailed` is set, and then offers
  // a retry. Retrying and pulling down both use the same `refresh` as the timer.
  return (
    <View style={CommonStyles.flexOne}>
      {isAdmin && <AutoPublish />}
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          data={ids}
          keepsPlace
          keyExtractor={String}
          renderItem={({item}) => <LiveQACell id={item} isAdmin={isAdmin} />}
          ListEmptyComponent={
            isKnown ? (
              <ListEmptyComponent
                image={images.blankContents.noSchedule}
                {...Common.composeNotFoundText(kLiveQAText, kEmptySetAddedPlaceholder, kCheckBackLater)}
              />
            ) : (
              <NoAnswer loading={!hasFailed} image={images.blankContents.noSchedule} onRetry={() => void refresh()} />
            )
          }
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={() => void refresh()} />}
        />
      </View>
    </View>
  );
}

/** Whether the event shows new questions to everybody without asking its moderators. */
function AutoPublish() {
  const dispatch = useAppDispatch();
  // The store gives only the first position, with missing event info counting as off. From then on
  // the switch keeps its own state.
  const [isOn, setOn] = useState(useAppSelector(state => !!state.appEvent.eventInfo?.isautopublish_qa));
  const {kAutoPublishText} = LanguageText.dynamic;
  // Moves the switch before the server answers. A thunk that fails doesn't throw here but resolves
  // to an action with `error`, which puts the switch back: turned on and refused, it goes true,
  // then false.
  const change = async (value: boolean) => {
    setOn(value);
    const result = await dispatch(updateLiveQnaAutoPublish(value));
    if ('error' in result) setOn(!value);
  };
  return (
    <View style={BackgroundColor()}>
      <View style={[CommonStyles.row, CommonStyles.narrow, styles.setting]}>
        <SKTextLabel text={kAutoPublishText} fontType="medium" style={CommonStyles.flexOne} />
        <SKSwitch value={isOn} onValueChange={value => void change(value)} accessibilityLabel={kAutoPublishText} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({setting: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m8}});
