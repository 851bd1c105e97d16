/*
 * Shows either the challenges or the leaderboard, chosen by the segment in the band at the top.
 * The leaderboard has a list of people and, where the event has teams, a list of teams;
 * useGamificationInfo supplies both, along with the user's own entry. One list is mounted at a
 * time, and all of them share a ref with the bottom bar. A second, smaller screen shows a given
 * set of challenges without band or leaderboard.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {Challenges} from './components/Challenges';
import {GameList} from './components/GameList';
import {GamificationBand} from './components/GamificationBand';
import {LeaderboardGroupItem} from './components/LeaderboardGroupItem';
import {LeaderboardItem} from './components/LeaderboardItem';
import {LeaderboardMode} from './components/LeaderboardMode';
import {showGamificationInfo} from './showGamificationInfo';
import {showLeaderBoardUserList} from './showLeaderBoardUserList';
import {useGamificationInfo} from './useGamificationInfo';

const {Menu, Info} = NavButtonType;

/** The event's game in the menu: its challenges, and who leads. */
export function Gamification() {
  const {title = ''} = useRoute<ScreenRoute<'Gamification'>>().params;
  const dispatch = useAppDispatch();
  // Settings that are not loaded or lack this entry count as an event without teams.
  const hasTeams = useAppSelector(
    state => !!selEventSettings(state)?.custom_settings?.gamification_grouped_leaderboard,
  );
  // 0 is the challenges and 1 the leaderboard. The switch between people and teams and the user's
  // own row appear only at 1.
  const [segment, setSegment] = useState(0);
  const [isGrouped, setGrouped] = useState(false);
  // Passing isGrouped ties the hook to the mode, so one fetchLeaderboard and one hasFailed serve
  // both lists.
  const {leaderboardList, leaderboardGroupList, hasFailed, selfUser, fetchLeaderboard} = useGamificationInfo(isGrouped);
  // The challenges, the teams and the people take turns with this ref, so BottomBar needs no
  // knowledge of which list is showing.
  const list = useRef(null);

  useHeader({
    text: title,
    left: Menu,
    right: Info,
    color: colorOnTheme(),
    hideShimmer: true,
    style: BackgroundColor(SKColors.theme),
    actions: {[Info]: showGamificationInfo},
  });
  useEffect(() => {
    // Read straight from the store and not through a selector: the effect needs the flag just
    // once, on opening, and the dispatch below would otherwise render the screen again. Once the
    // flag is 1, the explanation opens only from the header button.
    if (store.getState().appSettings.userInteractionGuide.gamificationInfo) return;
    showGamificationInfo();
    dispatch(updateUserInteractionGuide({gamificationInfo: 1}));
  }, [dispatch]);

  const shared = {refList: list, title, onRefresh: () => void fetchLeaderboard()};
  // Both are needed: isGrouped is the user's wish, hasTeams what the event allows. Without teams
  // the list of people is shown whatever the wish.
  const showsTeams = isGrouped && hasTeams;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <GamificationBand
        segment={segment}
        onSegment={index => {
          // Comes before the state change, because a layout animation has to be set up before the
          // render that it is to animate.
          LayoutAnimationUtil.animateLinear();
          setSegment(index);
        }}
      />
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <View style={CommonStyles.flexOne}>
          {segment === 0 ? (
            <Challenges {...shared} />
          ) : showsTeams ? (
            <GameList
              key="teams"
              {...shared}
              hasFailed={hasFailed}
              data={leaderboardGroupList}
              // Teams with as many points share a place.
              keyExtractor={({primarycategory, teamname}) => `${primarycategory} ${teamname}`}
              renderItem={({item}) => (
                <LeaderboardGroupItem item={item} onPress={() => showLeaderBoardUserList({data: item.users})} />
              )}
            />
          ) : (
            <GameList
              key="people"
              {...shared}
              hasFailed={hasFailed}
              data={leaderboardList}
              keyExtractor={({userid}) => `${userid}`}
              renderItem={({item}) => <LeaderboardItem item={item} />}
            />
          )}
          {segment === 1 && hasTeams && (
            <LeaderboardMode
              isGrouped={isGrouped}
              onChange={grouped => {
                LayoutAnimationUtil.animateLinear();
                // The two lists have different keys, so React mounts a new one here, and scroll
                // position and rows do not carry over from people to teams.
                setGrouped(grouped);
              }}
            />
          )}
        </View>
        {segment === 1 && selfUser && (
          <View style={CommonStyles.paddingHorizontal12}>
            <LeaderboardItem item={selfUser} />
          </View>
        )}
      </View>
      <BottomBar refList={list} />
    </View>
  );
}

/** The quizzes of one session. */
export function GamificationList() {
  // These ids limit what Challenges shows. The title stays empty, and there is neither a ref nor a
  // refresh handler, as no bottom bar or leaderboard goes with this list.
  const {challengeids} = useRoute<ScreenRoute<'GamificationList'>>().params;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <Challenges ids={challengeids} title="" />
      </View>
    </View>
  );
}
