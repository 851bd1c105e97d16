/*
 * Draws a session card for lists: an optional track name, the title with a live mark while the
 * session runs, and the facts below. SessionFrame gets the handler for opening the details. The
 * facts go through Late, which is given a fixed room for them. The card holds no state of its own,
 * so a recycling list can hand it another session.
 */
import {StyleSheet, View} from 'react-native';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useIsLive} from '@/features/agenda/useIsLive';
import {Late} from '@/ui/lists/Late';
import {LiveIndicatorView} from './LiveIndicatorView';
import {SessionFacts} from './SessionFacts';
import {type SessionCardProps, SessionFrame} from './SessionFrame';
import {PHOTO_SIZE} from './SpeakerPhoto';

/**
 * The item, the day, the handler and the style come from SessionCardProps; only what differs
 * between lists is added here.
 */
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
  const {sessionid, title, trackname} = item;
  // showLive is passed in and not tested around the call, since a hook has to run on every render.
  const isLive = useIsLive(item, showLive);
  // Both branches below spread this, so the title looks the same with and without the live mark.
  // "as const" keeps "medium" a literal type instead of a string.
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
      <Late of={sessionid} style={styles.facts} room={styles.room}>
        <SessionFacts item={item} scheduleDate={scheduleDate} hideBookmark={hideBookmark} />
      </Late>
    </SessionFrame>
  );
});

/**
 * The gap does the spacing between the parts, so a missing track name leaves no empty space. The
 * room follows the photo's height, with 28 more for the line below it.
 */
const styles = StyleSheet.create({
  card: {padding: SKMargin.m12, gap: SKMargin.m8},
  title: {gap: SKMargin.m8},
  facts: {gap: SKMargin.m8},
  // That of most: speakers over a line.
  room: {height: PHOTO_SIZE.height + 28},
});
