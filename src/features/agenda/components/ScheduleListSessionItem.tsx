import {memo, useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useIsLive} from '@/features/agenda/useIsLive';
import {useSessionTimes} from '@/features/agenda/useSessionTimes';
import {Late} from '@/ui/lists/Late';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {LiveIndicatorView} from './LiveIndicatorView';
import {SessionDayChange} from './SessionDayChange';
import {type SessionCardProps, SessionFrame} from './SessionFrame';
import {SessionPoweredBy} from './SessionPoweredBy';
import {SessionRsvpNote} from './SessionRsvpNote';
import {PHOTO_SIZE} from './SpeakerPhoto';
import {SpeakerStrip} from './SpeakerStrip';

type ScheduleListSessionItemProps = SessionCardProps & {
  showTrackName?: boolean;
  /** The session is one of today: it is marked while it runs. */
  showLive?: boolean;
  hideBookmark?: boolean;
};

/** A session as lists show it. */
export const ScheduleListSessionItem = memo(function ScheduleListSessionItem({
  item,
  showTrackName = false,
  showLive = false,
  hideBookmark = false,
  scheduleDate,
  openDetails,
  style,
}: ScheduleListSessionItemProps) {
  useContext(ThemeContext);
  const {sessionid, title, trackname, location} = item;
  const isLive = useIsLive(item, showLive);
  const {hours, otherDay} = useSessionTimes(item, scheduleDate);
  const heading = {text: title, shouldParse: true, fontType: 'medium', fontSize: SKFontSize.size14} as const;
  return (
    <SessionFrame item={item} openDetails={openDetails} style={[styles.card, style]}>
      {showTrackName && trackname && trackname !== APP_CONFIGS.noTrack ? (
        <SKTextLabel
          text={trackname}
          shouldParse
          fontType="medium"
          fontSize={SKFontSize.size12}
          color={SKColors.grey400}
        />
      ) : null}
      {isLive ? (
        <View style={[CommonStyles.flexRow, styles.title]}>
          <LiveIndicatorView />
          <SKTextLabel {...heading} style={CommonStyles.flexOne} />
        </View>
      ) : (
        <SKTextLabel {...heading} />
      )}
      {item.speakerids?.length ? (
        <Late of={sessionid} room={PHOTO_SIZE}>
          <SpeakerStrip speakerids={item.speakerids} />
        </Late>
      ) : null}
      <SessionPoweredBy exhibitors={item.exhibitorids} sponsors={item.sponsorids} disabled />
      <Late of={sessionid} style={[CommonStyles.flexRow, CommonStyles.alignCenter, styles.foot]}>
        <SKTextLabel
          text={hours}
          fontSize={SKFontSize.size10}
          color={SKColors.white}
          style={[styles.hours, BackgroundColor(SKColors.grey500)]}
        />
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
      </Late>
      <SessionRsvpNote sessionid={sessionid} />
      <SessionDayChange day={otherDay} />
    </SessionFrame>
  );
});

const styles = StyleSheet.create({
  card: {padding: SKMargin.m12, gap: SKMargin.m8},
  title: {gap: SKMargin.m8},
  foot: {minHeight: 18, gap: SKMargin.m8},
  hours: {flexShrink: 0, borderRadius: 10, paddingHorizontal: SKMargin.m8, paddingVertical: 2, overflow: 'hidden'},
  // Closer to its text than the rest of the row.
  placeIcon: {marginEnd: -SKMargin.m4},
  place: {flexShrink: 1, minWidth: 0},
  bookmark: {marginStart: 'auto'},
});

const atEnd = () => styles.bookmark;
