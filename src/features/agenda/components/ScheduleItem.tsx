/*
 * Draws one of the user's sessions as a card, with a date block beside the title, speakers, hours
 * and track. The row brings the session together with its track name and schedule day. Speakers
 * are looked up in the store by their ids, and the hours come from a hook. The notes on the
 * reservation and on a differing day are left to components of their own, which get just an id or
 * a day. A press hands the whole session back to the caller.
 */
import {StyleSheet, View} from 'react-native';

import {dayjs} from '@/core/common/dayjs';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type AgendaRow, type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useSessionTimes} from '@/features/agenda/useSessionTimes';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {scheduleItemStyles} from './scheduleItemStyles';
import {SessionDayChange} from './SessionDayChange';
import {SessionRsvpNote} from './SessionRsvpNote';

/**
 * The card is memoised, so onPress should stay the same function between renders; ScheduleBookmark
 * passes one that is defined outside its component.
 */
type ScheduleItemProps = {item: AgendaRow; onPress: (session: SessionRecord) => void};

/** A session of the user's own, with its date. */
export const ScheduleItem = memo(function ScheduleItem({item, onPress}: ScheduleItemProps) {
  const {session, trackname, scheduledate} = item;
  const {sessionid, title, speakerids} = session;
  // The day the row is listed under goes in as well, and otherDay is passed on to SessionDayChange
  // at the foot of the card. The date block does not use these values; it formats the session's
  // own starttime.
  const {hours, otherDay} = useSessionTimes(session, scheduledate);
  // A session can come without speakerids; the selector then gets an empty list instead of
  // undefined.
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker', linkedIds: speakerids ?? []}));
  // The day as the event counts it, wherever the user is.
  const start = dayjs(session.starttime);
  // With no speakers this is an empty string, and the line is left out. The ternary gives null in
  // that case, because "names &&" would put the bare string into a View, and React Native wants
  // text inside a Text.
  const names = speakers.map(fullNameOf).join(', ');
  // The date block stacks the short month over the day without a leading zero, so the fifth reads
  // 5 and not 05. A track name equal to noTrack marks a session without a track and draws no
  // label.
  return (
    <CustomButton
      onPress={() => onPress(session)}
      style={[CommonStyles.flexRow, CommonStyles.shadow, scheduleItemStyles.scheduleContainer, BackgroundColor()]}
    >
      <View style={[CommonStyles.flexCenter, scheduleItemStyles.vwSessionDate, BackgroundColor(SKColors.theme)]}>
        <SKTextLabel text={start.format('MMM')} color={colorOnTheme()} />
        <SKTextLabel text={start.format('D')} fontType="bold" fontSize={SKFontSize.size20} color={colorOnTheme()} />
      </View>
      <View style={[CommonStyles.flexOne, CommonStyles.justifySpaceBetween, CommonStyles.paddingAverage]}>
        <View style={CommonStyles.row}>
          <SKTextLabel
            text={title}
            shouldParse
            fontType="medium"
            fontSize={SKFontSize.size14}
            style={CommonStyles.flexOne}
          />
          <BookmarkButton type="schedule" typeid={sessionid} />
        </View>
        {names ? (
          <SKTextLabel
            text={`${LanguageText.dynamic.kbyTxt}: ${names}`}
            fontSize={SKFontSize.size10}
            color={SKColors.theme}
            numberOfLines={2}
            style={scheduleItemStyles.txtSpeakers}
          />
        ) : null}
        <View style={[CommonStyles.row, CommonStyles.marginTop8, styles.foot]}>
          <SKTextLabel text={hours} fontSize={SKFontSize.size10} color={SKColors.grey400} />
          {trackname !== APP_CONFIGS.noTrack && (
            <View style={[scheduleItemStyles.btnTrackName, styles.track, BackgroundColor(SKColors.theme)]}>
              <SKTextLabel
                text={trackname}
                shouldParse
                fontSize={SKFontSize.size12}
                color={colorOnTheme()}
                numberOfLines={1}
              />
            </View>
          )}
        </View>
        <SessionRsvpNote sessionid={sessionid} />
        <SessionDayChange day={otherDay} />
      </View>
    </CustomButton>
  );
});

/**
 * Only the track label may shrink, so a long name is cut to its single line and the hours beside
 * it stay whole.
 */
const styles = StyleSheet.create({
  foot: {justifyContent: 'space-between', gap: SKMargin.m8},
  track: {flexShrink: 1, paddingHorizontal: SKMargin.m8, paddingVertical: 2},
});
