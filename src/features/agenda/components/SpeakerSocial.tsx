/*
 * Turns the link fields of a speaker into a centred row of icon buttons, which open the link when
 * pressed.
 */
import {StyleSheet, View} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {speakerStyles} from './speakerStyles';

/**
 * Each name serves as record field, image key, React key and spoken label, and the order here is
 * the order of the icons. The literal types let the names index the record.
 */
const networks = ['facebook', 'linkedin', 'twitter', 'instagram'] as const;

/** Where else a speaker can be found. */
export function SpeakerSocial({speaker}: {speaker: SpeakerRecord}) {
  // Returning an empty array drops a network: with only linkedin and instagram filled, two entries
  // remain, in that order.
  const links = networks.flatMap(network => {
    const link = speaker[network];
    return link ? {network, link} : [];
  });
  // Keeps the divider from standing over an empty row.
  if (links.length === 0) return null;
  return (
    <View style={[speakerStyles.divider, CommonStyles.flexRow, CommonStyles.justifyCenter, styles.row]}>
      {links.map(({network, link}) => (
        <CustomButton
          key={network}
          accessibilityRole="link"
          accessibilityLabel={network}
          hitSlop={SKMargin.m8}
          onPress={() => void NavigationUtil.openURL(link)}
        >
          <AppImage source={images.speaker[network]} isAsset style={styles.icon} />
        </CustomButton>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({row: {gap: SKMargin.m24}, icon: {width: 32, height: 32}});
