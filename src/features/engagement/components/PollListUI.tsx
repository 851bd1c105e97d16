/*
 * Shows the polls of a session and keeps what the user does with them until it is sent.
 * usePollInfo supplies the polls and carries out the requests, while this component remembers
 * which poll is open, which options are ticked in each, and whether active or archived polls show.
 * Cards report presses with the poll or its id, and sending a vote joins that poll with its ticks
 * held here. Moderators also get the switch between the two lists and, unless a single poll is
 * shown, a button to add one.
 */
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {none} from '@/core/common/none';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type PollRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserHasAdminAccessToSession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {SKSwitch} from '@/ui/input/SKSwitch';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {toggleOption} from '../pollOptions';
import {usePollInfo} from '../usePollInfo';
import {PollCell} from './PollCell';

type PollListUIProps = {
  sessionid: number;
  /** Shows this poll alone. */
  pollid?: number;
};

/** The polls of a session, of which one at a time is open. */
export function PollListUI({sessionid, pollid}: PollListUIProps) {
  const isAdmin = useAppSelector(state => selUserHasAdminAccessToSession(state, {id: sessionid}));
  // `submittingPoll` is compared with the id of each poll, so the loader shows on that card alone.
  const {
    isKnown,
    hasFailed,
    activePolls,
    archivedPolls,
    submittingPoll,
    fetchPolls,
    submitPoll,
    togglePollArchiveStatus,
  } = usePollInfo(sessionid, pollid);
  // The switch shows the opposite of this value: on means active polls. It matters for moderators
  // only, as others get the active polls whatever it holds.
  const [showsArchived, setShowsArchived] = useState(false);
  // 0 stands for no open poll, so it must not be the id of a real one.
  const [selectedPollId, setSelectedPollId] = useState(0);
  /** Kept here, since a card is used again for another poll. */
  const [choices, setChoices] = useState<Record<number, string[]>>({});

  // Pressing the open poll closes it: with 7 held, 7 gives 0 and 9 gives 9. The updater gets the
  // held id from React, so the callback needs no dependencies and can't work with an outdated one.
  // The animation is asked for before the state changes, so that it covers the layout that
  // follows.
  const view = useCallback((id: number) => {
    LayoutAnimationUtil.animateEaseInOut();
    setSelectedPollId(held => (held === id ? 0 : id));
  }, []);
  // Replaces the ticks of one poll in a copy of the record, so those of other polls stay while the
  // user opens and closes cards. A poll that has no entry yet starts from `none`.
  const choose = useCallback((poll: PollRecord, option: string) => {
    LayoutAnimationUtil.animateEaseInOut();
    setChoices(held => ({...held, [poll.pollid]: toggleOption(poll, held[poll.pollid] ?? none, option)}));
  }, []);

  const texts = LanguageText.dynamic;
  // Names the list that shows now, not the one a press would bring. The switch has the same words
  // for screen readers.
  const switchLabel = showsArchived ? texts.kArchivedPolls : texts.kActivePolls;
  // `extraData` lists the state that rows read besides their own poll; leave something out, and
  // the list may not draw its rows again when only that changes. For an empty list a failure comes
  // first and offers a retry, then a known lack of polls gets its text, and while the first answer
  // is awaited nothing shows.
  return (
    <View style={CommonStyles.flexOne}>
      {isAdmin && (
        <View style={BackgroundColor()}>
          <View style={[CommonStyles.row, CommonStyles.narrow, styles.setting]}>
            <SKTextLabel text={switchLabel} fontType="medium" style={CommonStyles.flexOne} />
            <SKSwitch
              value={!showsArchived}
              onValueChange={value => setShowsArchived(!value)}
              accessibilityLabel={switchLabel}
            />
          </View>
        </View>
      )}
      <View style={CommonStyles.flexOne}>
        <RecyclingList
          data={isAdmin && showsArchived ? archivedPolls : activePolls}
          extraData={[isAdmin, selectedPollId, choices, submittingPoll]}
          keyExtractor={poll => `${poll.pollid}`}
          renderItem={({item}) => (
            <PollCell
              pollInfo={item}
              isAdmin={isAdmin}
              isExpanded={item.pollid === selectedPollId}
              chosen={choices[item.pollid] ?? none}
              isSending={item.pollid === submittingPoll}
              onPressViewPoll={view}
              onChoose={choose}
              onPressSubmitPoll={poll => void submitPoll(poll, choices[poll.pollid] ?? none)}
              onToggleArchiveStatus={poll => void togglePollArchiveStatus(poll)}
            />
          )}
          ListEmptyComponent={
            hasFailed ? (
              <NoAnswer image={images.blankContents.noSchedule} onRetry={() => void fetchPolls()} />
            ) : isKnown ? (
              <ListEmptyComponent
                image={images.blankContents.noSchedule}
                {...Common.composeNotFoundText(
                  texts.kPollsText,
                  texts.kEmptySetAddedPlaceholder,
                  texts.kCheckBackLater,
                )}
              />
            ) : undefined
          }
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={() => void fetchPolls()} />}
          contentContainerStyle={styles.list}
        />
      </View>
      {isAdmin && !pollid && (
        <View style={[CommonStyles.narrow, CommonStyles.paddingAverage]}>
          <SKButton
            text={texts.kAddPollText}
            onPress={() => NavigationUtil.navigate('Common', {screen: 'AddPoll', params: {sessionid}})}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  setting: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m8},
  list: {paddingHorizontal: SKMargin.m12, paddingBottom: SKMargin.m12},
});
