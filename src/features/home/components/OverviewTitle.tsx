/*
 * Draws the event's icon and name side by side from the event info in the store, with the name cut
 * to one line in the space that is left.
 */
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {EventPicture} from './EventPicture';

/** Names the event in the header once its own line has scrolled away. */
export function OverviewTitle() {
  // Before the event info is there, icon and name are both undefined and the row is drawn all the
  // same. Once it exists, imgpaths must exist too, as it is read without a check.
  const icon = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.icon);
  const name = useAppSelector(state => state.appEvent.eventInfo?.eventname);
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.flexOne, CommonStyles.alignCenter, styles.row]}>
      <EventPicture name="icon" file={icon} style={[CommonStyles.borderRadiusSmall, styles.icon]} />
      <SKTextLabel
        text={name}
        shouldParse
        fontType="medium"
        fontSize={SKFontSize.size18}
        numberOfLines={1}
        style={CommonStyles.flexOne}
      />
    </View>
  );
}

/**
 * The icon has a fixed size, so the name alone gives way when the header is narrow.
 */
const styles = StyleSheet.create({row: {gap: SKMargin.m8}, icon: {width: 32, height: 32}});
