/*
 * Draws one poll as a card that opens to show its options, with an archive action behind it that
 * moderators reach by swiping. The card keeps no choices itself: ticked options come in as
 * `chosen`, and presses go out through callbacks. The answers recorded in the poll decide whether
 * voting is over. PollChoice draws the options in both stages, from `chosen` before the vote and
 * from the recorded answers after it.
 */
import {useRef} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {type PollRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {exportVotes} from '@/features/social/exportVotes';
import {SwipeRow, type SwipeRowRef} from '@/ui/lists/SwipeRow';
import {openMedia} from '@/ui/media/openMedia';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {answersOf, arrOptions} from '../pollOptions';
import {showVoters} from '../showVoters';

type PollCellProps = {
  pollInfo: PollRecord;
  /** The user runs the session: sees all results and keeps the polls. */
  isAdmin: boolean;
  /**
   * Decided by the parent, which can thereby keep a single poll open at a time.
   */
  isExpanded: boolean;
  /** The options that the user has ticked and not sent yet. */
  chosen: string[];
  /**
   * The vote in this poll is on its way, so the submit button shows its loader.
   */
  isSending: boolean;
  onPressViewPoll: (pollid: number) => void;
  /**
   * `option` is the title of the option, the same text that `chosen` holds.
   */
  onChoose: (poll: PollRecord, option: string) => void;
  onPressSubmitPoll: (poll: PollRecord) => void;
  onToggleArchiveStatus: (poll: PollRecord) => void;
};

/** A poll of a session. It opens to be voted in, and shows what others chose. */
export const PollCell = memo(function PollCell({
  pollInfo,
  isAdmin,
  isExpanded,
  chosen,
  isSending,
  onPressViewPoll,
  onChoose,
  onPressSubmitPoll,
  onToggleArchiveStatus,
}: PollCellProps) {
  // A handle on the swipe row, needed to close it from code.
  const row = useRef<SwipeRowRef>(null);
  const {pollid, question, polltype, isarchived} = pollInfo;
  // One recorded answer is enough to count as voted. It brings the tick beside the question and
  // puts a note where the submit button would be.
  const hasVoted = answersOf(pollInfo).length > 0;
  const {kArchive, kActive, kAlreadyVoted, kSubmitText, kDownloadText} = LanguageText.dynamic;

  // Closes the row before the poll is handed on. Cards are used again for other polls, so a row
  // left open could show its action on a poll that nobody has swiped.
  const moveAway = () => {
    row.current?.close();
    onToggleArchiveStatus(pollInfo);
  };
  // The action names where the poll would go: kActive for an archived poll, kArchive for an active
  // one. The submit button appears only when something is ticked and no vote is recorded, so an
  // empty vote can't leave from here.
  return (
    <SwipeRow
      ref={row}
      rowId={pollid}
      openAt={30}
      enabled={isAdmin}
      style={[CommonStyles.narrow, CommonStyles.borderRadiusStandard, CommonStyles.marginTopStandard]}
      action={<SKButton text={isarchived ? kActive : kArchive} onPress={moveAway} style={styles.action} />}
    >
      <View style={[styles.card, BackgroundColor()]}>
        <View style={[CommonStyles.flexRow, styles.title]}>
          {hasVoted && <SKIcon icon={SKIconType.tickCircle} size={SKFontSize.size20} color={SKColors.green300} />}
          <SKTextLabel text={question} shouldParse fontType="medium" style={CommonStyles.flexOne} />
          {isAdmin && (
            <CustomButton
              accessibilityLabel={kDownloadText}
              hitSlop={SKMargin.m12}
              onPress={() => void exportVotes(pollid, 'poll')}
            >
              <SKIcon icon={SKIconType.download} size={SKFontSize.size20} color={SKColors.theme} />
            </CustomButton>
          )}
        </View>
        {isExpanded && (
          <View
            role={polltype === 'radio' ? 'radiogroup' : 'group'}
            aria-label={Common.parseCurrentLanguageContent(question)}
          >
            <PollChoice pollInfo={pollInfo} isAdmin={isAdmin} chosen={chosen} onChoose={onChoose} />
            {hasVoted ? (
              <View
                style={[
                  CommonStyles.paddingAverage,
                  CommonStyles.borderRadiusStandard,
                  BackgroundColor(SKColors.grey50),
                ]}
              >
                <SKTextLabel text={kAlreadyVoted} fontSize={SKFontSize.size14} textAlign="center" />
              </View>
            ) : (
              chosen.length > 0 && (
                <SKButton text={kSubmitText} showLoader={isSending} onPress={() => onPressSubmitPoll(pollInfo)} />
              )
            )}
          </View>
        )}
        <SKButton
          type="text"
          text={phrase('kViewPoll')}
          icon={isExpanded ? SKIconType.chevronUp : SKIconType.chevronDown}
          iconPosition="suffix"
          iconSize={SKFontSize.size12}
          fontSize={SKFontSize.size14}
          aria-expanded={isExpanded}
          onPress={() => onPressViewPoll(pollid)}
          style={styles.view}
        />
      </View>
    </SwipeRow>
  );
});

/**
 * Picked from the card's props, so that a change of type there holds here too.
 */
type PollChoiceProps = Pick<PollCellProps, 'pollInfo' | 'isAdmin' | 'chosen' | 'onChoose'>;

function PollChoice({pollInfo, isAdmin, chosen, onChoose}: PollChoiceProps) {
  // Compared with the titles of the options below, so an answer shows as selected only if its text
  // is exactly the same.
  const answers = answersOf(pollInfo);
  const hasVoted = answers.length > 0;
  // The number that the bars are measured against; a poll without `info` counts as having no
  // votes.
  const count = pollInfo.info?.count ?? 0;
  // Without votes nobody sees results, moderators included. With votes, moderators see them in
  // every case, and others only where the poll's `showresult` is set.
  const showsResult = count > 0 && (isAdmin || !!pollInfo.showresult);
  const {kVoteText, kVotes} = LanguageText.dynamic;

  // Each bar is the option's share of `count`: 3 votes of 12 give 25 percent. With a count of 0
  // the divisor becomes 1, so an option without votes gets 0 rather than NaN. Exactly one vote
  // takes the singular word, while 0 takes the plural.
  return arrOptions(pollInfo).map(({title, value, image, number}) => {
    // One handler serves two targets, told apart by its argument: with a text the option itself
    // was pressed, without one the line of votes below it. The voters open for moderators only,
    // and by the option's `number`, whereas a choice goes by its title.
    const press = (option?: string) => {
      // The number of votes below the option gives no text.
      if (option === undefined) return isAdmin && void showVoters(pollInfo.pollid, number);
      // After a vote, pressing an option does nothing. `title` is passed on rather than `option`,
      // so the parent stores the very string that `chosen` is searched for.
      return !hasVoted && onChoose(pollInfo, title);
    };
    return (
      <View key={number}>
        <AppCheckbox
          text={title}
          isRadioButton={pollInfo.polltype === 'radio'}
          selected={(hasVoted ? answers : chosen).includes(title)}
          hasAnswered={showsResult}
          barPercent={(value / (count || 1)) * 100}
          subtitle={showsResult ? `${value} ${value === 1 ? kVoteText : kVotes}` : undefined}
          onPress={press}
        />
        {image && (
          <AppImage
            source={NetworkAPI.getFilePath(image, 70)}
            accessibilityLabel={title}
            onPress={() => openMedia([image])}
            style={[CommonStyles.borderRadiusStandard, styles.picture]}
          />
        )}
      </View>
    );
  });
}

const styles = StyleSheet.create({
  action: {height: '100%', borderRadius: 0},
  card: {padding: SKMargin.m16, paddingBottom: SKMargin.m4, gap: SKMargin.m8},
  title: {gap: SKMargin.m8},
  picture: {width: 80, height: 80, marginStart: 36, marginBottom: SKMargin.m8},
  view: {height: 40},
});
