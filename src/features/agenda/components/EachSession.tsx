/*
 * Draws one session as a block on the calendar's grid, at the place that getPositionOfSessions
 * worked out for it. Hooks supply the live state, the hours and the speakers, and the block stacks
 * them under the track's badge, with companies last. The session's own colours take precedence
 * over the theme's. Size comes from the layout alone, never from the content, so a short session
 * shows only its first lines.
 */
import {StyleSheet, View} from 'react-native';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {textOn} from '@/core/theme/textOn';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {type PlacedSession} from '@/features/agenda/calendarLayout';
import {useIsLive} from '@/features/agenda/useIsLive';
import {useSessionTimes} from '@/features/agenda/useSessionTimes';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {ImageTrails} from '@/ui/people/ImageTrails';
import {initialsOfUser} from '@/ui/people/initials';
import {CompanyTrail} from './CompanyTrail';
import {LiveIndicatorView} from './LiveIndicatorView';
import {SessionDayChange} from './SessionDayChange';
import {SessionRsvpNote} from './SessionRsvpNote';

type EachSessionProps = {
  ea: PlacedSession;
  /**
   * The day whose grid is shown, which can differ from the day on which the session starts or
   * ends.
   */
  scheduleDate: string;
  /** The present time lies within the grid. */
  showCurrentBar: boolean;
  openDetails: (session: SessionRecord) => void;
};

/** A session on the calendar's grid. What doesn't fit into its time is cut off. */
export const EachSession = memo(function EachSession({
  ea,
  scheduleDate,
  showCurrentBar,
  openDetails,
}: EachSessionProps) {
  const {session, layout} = ea;
  // A trackname equal to APP_CONFIGS.noTrack is treated like an empty one and gets no badge.
  const {sessionid, title, trackname, location, speakerids, exhibitorids, sponsorids} = session;
  // Both text styles are worked out with the session's background, because that colour replaces
  // the theme's behind the text.
  const primary = textOn(session.backgroundcolor, session.primarytextcolor);
  const secondary = textOn(session.backgroundcolor, session.secondarytextcolor);
  const isLive = useIsLive(session, showCurrentBar);
  const {hours, otherDay} = useSessionTimes(session, scheduleDate);
  // Missing speakerids become an empty list, so the selector receives an array in either case.
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker', linkedIds: speakerids ?? []}));
  // A speaker without an image is shown by initials and a dot, the same form that CompanyTrail
  // gives a company without a logo.
  const faces = speakers.map(speaker => speaker.profileimage || `${initialsOfUser(speaker)}.`);
  // For 09:10 to 09:50 on a grid from 09:00, top is 50 and height 200. The first column has left
  // 0, so timeColumnWidth isn't part of it. The value is applied as start, which lets the columns
  // run from the right in right-to-left layouts.
  const {left, top, width, height} = layout;
  // The order of the styles matters: the session's background has to follow BackgroundColor() to
  // win over it. CompanyTrail is mounted only if there are ids, which spares a session without
  // companies its two live queries.
  return (
    <CustomButton
      disableEffect
      onPress={() => openDetails(session)}
      style={[
        CommonStyles.absolute,
        CommonStyles.hideOverflow,
        styles.block,
        BackgroundColor(),
        session.backgroundcolor ? {backgroundColor: session.backgroundcolor} : undefined,
        {start: left, top, width, height, borderStartColor: session.primarytextcolor || 'transparent'},
      ]}
    >
      {trackname && trackname !== APP_CONFIGS.noTrack ? (
        <View style={[CommonStyles.alignSelfStart, styles.track, BackgroundColor(SKColors.theme)]}>
          <SKTextLabel
            text={trackname}
            shouldParse
            fontType="medium"
            fontSize={SKFontSize.size14}
            color={colorOnTheme()}
            numberOfLines={1}
          />
        </View>
      ) : null}
      <SKTextLabel text={hours} fontSize={SKFontSize.size14} style={primary} />
      <SessionRsvpNote sessionid={sessionid} />
      <SessionDayChange day={otherDay} />
      <View style={[CommonStyles.flexRow, CommonStyles.marginTopSmall, styles.row]}>
        {isLive && <LiveIndicatorView />}
        <SKTextLabel text={title} shouldParse fontType="medium" style={[CommonStyles.flexOne, primary]} />
      </View>
      {location ? (
        <View style={[CommonStyles.row, CommonStyles.marginTopSmall, styles.row]}>
          <SKIcon icon={SKIconType.location} size={SKFontSize.size12} style={secondary} />
          <SKTextLabel text={location} shouldParse fontSize={SKFontSize.size12} style={[styles.place, secondary]} />
        </View>
      ) : null}
      {faces.length > 0 && <ImageTrails data={faces} style={styles.faces} />}
      {exhibitorids?.length || sponsorids?.length ? (
        <CompanyTrail
          exhibitorids={exhibitorids ?? []}
          sponsorids={sponsorids ?? []}
          color={secondary}
          isBelowFaces={faces.length > 0}
        />
      ) : null}
    </CustomButton>
  );
});

/**
 * The start border is 4 points wide even when its colour is transparent, so the text begins at the
 * same distance in blocks with and without a colour.
 */
const styles = StyleSheet.create({
  block: {borderRadius: 5, borderStartWidth: 4, padding: SKMargin.m12},
  track: {
    borderRadius: 12,
    paddingHorizontal: SKMargin.m8,
    paddingVertical: 2,
    marginBottom: SKMargin.m4,
    maxWidth: '100%',
  },
  row: {gap: SKMargin.m4},
  place: {flexShrink: 1},
  faces: {marginVertical: SKMargin.m20},
});
