/*
 * Draws a session as a card with a coloured date block on one side and title, track, hours and
 * speakers on the other. The speakers come from the store by the session's ids and scroll sideways
 * in one row. A touch on the card goes to onSelect, while a touch on a speaker opens that
 * speaker's details.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {dayjs} from '@/core/common/dayjs';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {textOn} from '@/core/theme/textOn';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {useSessionTimes} from '../useSessionTimes';
import {useSpeakerDetails} from '../useSpeakerDetails';
import {IconText} from './IconText';
import {SessionSpeaker} from './SessionSpeaker';

/**
 * The card hands back the whole record, so the caller can share one onSelect among its cards.
 */
type SessionTagCellProps = {session: SessionRecord; onSelect: (session: SessionRecord) => void};

/** A session that carries a tag, with its date and speakers. */
export const SessionTagCell = memo(function SessionTagCell({session, onSelect}: SessionTagCellProps) {
  // Despite its name, primarytextcolor is used as the ground of the date block.
  const {title, trackname, starttime, primarytextcolor, speakerids} = session;
  const {openSpeakerDetails} = useSpeakerDetails();
  // The hours are worked out by the hook, apart from the date block, which formats starttime
  // itself.
  const {hours} = useSessionTimes(session, starttime);
  // A session without speakers may hold null here, and the selector is then given an empty list.
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker', linkedIds: speakerids ?? []}));
  // Text colour that suits the session's own ground. It is passed as a style besides colorOnTheme,
  // which fits the theme colour used when the session has none.
  const onDate = textOn(primarytextcolor);
  // The day as the event counts it, wherever the user is.
  const start = dayjs(starttime);
  // In the date block the session's colour comes after the theme's and so replaces it. For 5
  // March, English texts are MAR over 5. The track line is dropped for an empty name and for the
  // noTrack value, which stands for having no track.
  return (
    <CustomButton
      onPress={() => onSelect(session)}
      style={[
        CommonStyles.flexRow,
        CommonStyles.borderRadiusStandard,
        CommonStyles.shadow,
        CommonStyles.hideOverflow,
        styles.card,
        BackgroundColor(),
      ]}
    >
      <View
        style={[
          CommonStyles.flexCenter,
          styles.date,
          BackgroundColor(SKColors.theme),
          primarytextcolor ? {backgroundColor: primarytextcolor} : undefined,
        ]}
      >
        <SKTextLabel
          text={start.format('MMM').toLocaleUpperCase()}
          fontType="bold"
          fontSize={SKFontSize.size12}
          color={colorOnTheme()}
          style={onDate}
        />
        <SKTextLabel text={start.format('D')} fontType="bold" color={colorOnTheme()} style={onDate} />
      </View>
      <View style={[CommonStyles.flexOne, styles.texts]}>
        <SKTextLabel text={title} shouldParse fontType="medium" fontSize={SKFontSize.size14} />
        {trackname && trackname !== APP_CONFIGS.noTrack ? (
          <IconText icon={SKIconType.calendar} text={trackname} color={SKColors.grey700} />
        ) : null}
        <IconText icon={SKIconType.clock15} text={hours} color={SKColors.grey700} />
        {speakers.length > 0 && (
          <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.speakers}>
            {speakers.map(speaker => (
              <SessionSpeaker key={speaker.speakerid} speaker={speaker} onPress={openSpeakerDetails} />
            ))}
          </ScrollView>
        )}
      </View>
    </CustomButton>
  );
});

/**
 * The fixed width keeps the date blocks of cards below one another aligned, whether the day has
 * one digit or two.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: 12, marginTop: SKMargin.m12},
  date: {width: 56},
  texts: {padding: SKMargin.m12, gap: SKMargin.m4},
  speakers: {gap: SKMargin.m16},
});
