import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/** One part of the interface with its name. */
export function ShowcaseCard({title, children}: {title: string; children: ReactNode}) {
  return (
    <View style={styles.group}>
      <SKTextLabel text={title} fontType="medium" fontSize={SKFontSize.size14} color={SKColors.grey400} />
      <View
        style={[
          CommonStyles.borderRadiusStandard,
          CommonStyles.paddingStandard,
          CommonStyles.shadow,
          styles.card,
          BackgroundColor(),
        ]}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({group: {gap: SKMargin.m8}, card: {gap: SKMargin.m12}});
