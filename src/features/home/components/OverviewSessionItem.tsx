/*
 * Draws a session card inside a SessionFrame, which receives the session, the tap handler and the
 * style. From top to bottom come the cover, track, title, live mark with first speaker, and
 * backers, then a date block beside place and hours. Several parts drop out when their data is
 * missing, so cards differ in content. The live state and the hours come from the agenda's hooks,
 * while the date block is formatted here from the start time.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {headline, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {LiveIndicatorView} from '@/features/agenda/components/LiveIndicatorView';
import {SessionDayChange} from '@/features/agenda/components/SessionDayChange';
import {type SessionCardProps, SessionFrame} from '@/features/agenda/components/SessionFrame';
import {SessionPoweredBy} from '@/features/agenda/components/SessionPoweredBy';
import {SessionRsvpNote} from '@/features/agenda/components/SessionRsvpNote';
import {useIsLive} from '@/features/agenda/useIsLive';
import {useSessionTimes} from '@/features/agenda/useSessionTimes';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {fullNameOf} from '@/ui/people/fullNameOf';

/**
 * scheduleDate is removed from the shared card props, so callers can't pass it; this card takes
 * its day from the session's own start time.
 */
type OverviewSessionItemProps = Omit<SessionCardProps, 'scheduleDate'> & {
  /** A meeting at a table, which has no places to ask for. */
  ismeeting?: boolean;
};

/** A session as the dashboard and the companion show it. */
export const OverviewSessionItem = memo(function OverviewSessionItem({
  item,
  ismeeting = false,
  openDetails,
  style,
}: OverviewSessionItemProps) {
  const {sessionid, title, trackname, coverimage, starttime, location} = item;
  const isLive = useIsLive(item, true);
  // hours is the text beside the date; otherDay goes to SessionDayChange at the foot of the card.
  const {hours, otherDay} = useSessionTimes(item, starttime);
  // One parsed value serves the month, the day and, where there is no location, the weekday.
  const date = dayjs(starttime);
  // The track is chosen with a ternary and not with && alone, since an empty name would otherwise
  // end up as a bare string inside a View, which React Native rejects. The noTrack value counts as
  // no track. The automatic top margin pushes the date row to the bottom of a stretched card, so
  // dates line up beside cards with longer texts. Without a location the weekday fills its line,
  // so the hours stay on the second one.
  return (
    <SessionFrame item={item} openDetails={openDetails} style={style}>
      {Common.isHavingContent(coverimage) && (
        <AppImage
          source={NetworkAPI.getFilePath(coverimage, 70)}
          resizeMode="cover"
          isStatic
          style={[styles.cover, BackgroundColor(SKColors.grey100)]}
        />
      )}
      <View style={[CommonStyles.flexOne, styles.texts]}>
        {trackname && trackname !== APP_CONFIGS.noTrack ? (
          <SKTextLabel
            text={trackname}
            shouldParse
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            numberOfLines={1}
          />
        ) : null}
        <SKTextLabel text={title} shouldParse fontType="medium" numberOfLines={3} />
        <View style={[CommonStyles.row, styles.row]}>
          {isLive && <LiveIndicatorView />}
          <FirstSpeaker speakerids={item.speakerids} />
        </View>
        <SessionPoweredBy exhibitors={item.exhibitorids} sponsors={item.sponsorids} disabled />
        <View style={[CommonStyles.flexRow, CommonStyles.marginTopAuto, styles.row]}>
          <View style={[CommonStyles.alignCenter, styles.date]}>
            <SKTextLabel text={date.format('MMM')} fontSize={SKFontSize.size12} color={SKColors.grey400} />
            <SKTextLabel
              text={date.format('D')}
              fontType="bold"
              fontSize={SKFontSize.size24}
              color={SKColors.theme}
              style={headline(SKFontSize.size24)}
            />
          </View>
          <View style={[styles.divider, BackgroundColor(SKColors.grey100)]} />
          <View style={[CommonStyles.flexOne, CommonStyles.justifyCenter, styles.when]}>
            {Common.isHavingContent(location) ? (
              <View style={[CommonStyles.row, styles.place]}>
                <SKIcon icon={SKIconType.location} size={SKFontSize.size12} color={SKColors.grey400} />
                <SKTextLabel
                  text={location}
                  shouldParse
                  fontSize={SKFontSize.size12}
                  numberOfLines={1}
                  style={CommonStyles.flexOne}
                />
              </View>
            ) : (
              <SKTextLabel text={date.format('dddd')} fontSize={SKFontSize.size12} />
            )}
            <SKTextLabel text={hours} fontSize={SKFontSize.size12} color={SKColors.grey400} />
          </View>
        </View>
        {!ismeeting && <SessionRsvpNote sessionid={sessionid} />}
        <SessionDayChange day={otherDay} />
      </View>
    </SessionFrame>
  );
});

/** Who speaks first, and how many others there are. */
function FirstSpeaker({speakerids}: {speakerids?: number[] | null}) {
  // Null or missing ids become an empty list, so linkedIds is always passed. OverviewSpeakers
  // makes the same call without it to fill a whole strip, which isn't wanted for a session that
  // names no speakers.
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker', linkedIds: speakerids ?? []}));
  const [first] = speakers;
  // Covers both a session without speakers and ids for which no speaker was found.
  if (!first) return null;
  // The count leaves out the one who is named: four speakers give the first name and "+ 3", and a
  // single speaker gives no count.
  return (
    <View style={[CommonStyles.row, CommonStyles.flexOne, styles.place]}>
      <AppImage
        source={NetworkAPI.getFilePath(first.profileimage, 30)}
        resizeMode="cover"
        isStatic
        style={[styles.photo, BackgroundColor(SKColors.grey100)]}
      />
      <SKTextLabel
        text={fullNameOf(first)}
        fontSize={SKFontSize.size12}
        color={SKColors.theme}
        numberOfLines={1}
        style={styles.name}
      />
      {speakers.length > 1 && (
        <SKTextLabel text={`+ ${speakers.length - 1}`} fontSize={SKFontSize.size12} color={SKColors.grey400} />
      )}
    </View>
  );
}

const {m4, m8, m12} = SKMargin;

/**
 * The cover is half as high as it is wide, so 300 wide gives 150. The date column has a fixed
 * width, which keeps the divider at the same place whatever the month. A long speaker's name
 * shrinks and is cut to one line, leaving room for the count after it.
 */
const styles = StyleSheet.create({
  cover: {width: '100%', aspectRatio: 2, borderTopEndRadius: 8},
  texts: {padding: m12, gap: m4},
  row: {gap: m8},
  date: {width: 60},
  divider: {width: 2},
  when: {gap: 2},
  place: {gap: m4},
  photo: {width: 16, height: 16, borderRadius: 8},
  name: {flexShrink: 1},
});
