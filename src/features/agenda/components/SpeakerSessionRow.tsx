/*
 * Shows one session as a pressable row: a date icon, then title, hours and, if there is one, the
 * location. The start time feeds both the icon and the hook that yields the hours.
 */
import {StyleSheet, View} from 'react-native';

import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useSessionTimes} from '../useSessionTimes';
import {SessionDateIcon} from './SessionDateIcon';

type SpeakerSessionRowProps = {session: SessionRecord; onPress: (session: SessionRecord) => void};

export function SpeakerSessionRow({session, onPress}: SpeakerSessionRowProps) {
  const {title, starttime, location} = session;
  const {hours} = useSessionTimes(session, starttime);
  // Shared by the three labels. The title sets its own fontSize after the spread, so size14 wins
  // over size12 there; put before the spread it would be lost.
  const look = {fontSize: SKFontSize.size12, color: SKColors.whiteNoChange, colorOpacity: 0.8};
  return (
    <CustomButton onPress={() => onPress(session)} style={[CommonStyles.row, styles.row]}>
      <SessionDateIcon datetime={starttime} style={styles.date} />
      <View style={CommonStyles.flexOne}>
        <SKTextLabel {...look} text={title} shouldParse fontSize={SKFontSize.size14} />
        <SKTextLabel {...look} text={hours} />
        {location ? <SKTextLabel {...look} text={location} shouldParse /> : null}
      </View>
    </CustomButton>
  );
}

/**
 * The scale shrinks only the drawing: the icon still takes its full size in the row's layout.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m8, minHeight: 44},
  date: {transform: [{scale: 0.8}]},
});
