/*
 * Lays out the lower part of a session card: speakers, companies, a row with hours, place and
 * bookmark, then the notes on RSVP and on a different day. It works out little itself. The times
 * come from useSessionTimes, and the parts get ids or lists from the record and decide for
 * themselves what to show.
 */
import {StyleSheet, View} from 'react-native';

import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useSessionTimes} from '@/features/agenda/useSessionTimes';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {SessionDayChange} from './SessionDayChange';
import {SessionPoweredBy} from './SessionPoweredBy';
import {SessionRsvpNote} from './SessionRsvpNote';
import {SpeakerStrip} from './SpeakerStrip';

type SessionFactsProps = {item: SessionRecord; scheduleDate: string; hideBookmark: boolean};

/** What the card of a session says below its title. */
export function SessionFacts({item, scheduleDate, hideBookmark}: SessionFactsProps) {
  const {sessionid, location} = item;
  // The day under which the card is listed goes in along with the session. The hook gives back the
  // text for the hours and, in otherDay, the day that SessionDayChange warns about.
  const {hours, otherDay} = useSessionTimes(item, scheduleDate);
  // The companies are disabled here so that a touch on them reaches the card around them. Hours
  // and place use a ternary with null, because an empty string left by && would end up as bare
  // text in a View, which React Native doesn't allow.
  return (
    <>
      <SpeakerStrip speakerids={item.speakerids} />
      <SessionPoweredBy exhibitors={item.exhibitorids} sponsors={item.sponsorids} disabled />
      <View style={[CommonStyles.row, styles.foot]}>
        {hours ? (
          <SKTextLabel
            text={hours}
            fontSize={SKFontSize.size10}
            color={SKColors.white}
            style={[styles.hours, BackgroundColor(SKColors.grey500)]}
          />
        ) : null}
        {location ? (
          <>
            <SKIcon
              icon={SKIconType.location}
              size={SKFontSize.size12}
              color={SKColors.grey400}
              style={styles.placeIcon}
            />
            <SKTextLabel
              text={location}
              shouldParse
              fontSize={SKFontSize.size12}
              color={SKColors.grey400}
              style={styles.place}
            />
          </>
        ) : null}
        {!hideBookmark && <BookmarkButton type="schedule" typeid={sessionid} style={atEnd} />}
      </View>
      <SessionRsvpNote sessionid={sessionid} />
      <SessionDayChange day={otherDay} />
    </>
  );
}

/**
 * In a narrow row the place gives way and the hours don't: hours has flexShrink 0, while place may
 * shrink down to a minWidth of 0. The automatic start margin takes up the free space and so pushes
 * the bookmark to the end of the row.
 */
const styles = StyleSheet.create({
  foot: {gap: SKMargin.m8},
  hours: {flexShrink: 0, borderRadius: 10, paddingHorizontal: SKMargin.m8, paddingVertical: 2, overflow: 'hidden'},
  // Closer to its text than the rest of the row.
  placeIcon: {marginEnd: -SKMargin.m4},
  place: {flexShrink: 1, minWidth: 0},
  bookmark: {marginStart: 'auto'},
});

/**
 * BookmarkButton takes its style as a function. Defined out here, it stays the same function from
 * one render to the next.
 */
const atEnd = () => styles.bookmark;
