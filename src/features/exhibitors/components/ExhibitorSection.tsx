import {StyleSheet} from 'react-native';

import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** The title above a block of a page. */
export function ExhibitorSection({title}: {title: string}) {
  return (
    <SKTextLabel
      text={title}
      shouldParse
      fontType="medium"
      fontSize={SKFontSize.size14}
      accessibilityRole="header"
      style={styles.title}
    />
  );
}

const styles = StyleSheet.create({title: {marginVertical: SKMargin.m12}});
