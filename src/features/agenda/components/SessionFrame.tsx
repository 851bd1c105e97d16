import {type ReactNode} from 'react';
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {type SessionRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {enterSession} from '@/ui/navigation/sessionOpener';

/** What every card of a session is told. */
export type SessionCardProps = {
  item: SessionRecord;
  /** The day under which the session is listed. */
  scheduleDate: string;
  /** Takes the place of entering the session. */
  openDetails?: (session: SessionRecord) => void;
  style?: StyleProp<ViewStyle>;
};

type SessionFrameProps = Omit<SessionCardProps, 'scheduleDate'> & {children: ReactNode};

const enter = ({sessionid}: SessionRecord) => enterSession(sessionid);

/** The card of a session, with the colour of its track at the start. */
export function SessionFrame({item, openDetails = enter, style, children}: SessionFrameProps) {
  return (
    <CustomButton
      onPress={() => openDetails(item)}
      style={[
        CommonStyles.borderRadiusStandard,
        CommonStyles.shadow,
        styles.card,
        BackgroundColor(),
        {borderStartColor: item.backgroundcolor || 'transparent'},
        style,
      ]}
    >
      {children}
    </CustomButton>
  );
}

const styles = StyleSheet.create({card: {borderStartWidth: 4}});
