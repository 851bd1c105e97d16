import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';

/** The left column of the itinerary, through which a line runs from row to row. */
export function TimeLine({hasLine, children}: {hasLine: boolean; children?: ReactNode}) {
  return (
    <View style={[CommonStyles.alignCenter, styles.column]}>
      {children}
      {hasLine && <View style={[styles.line, BackgroundColor(SKColors.grey200)]} />}
    </View>
  );
}

const styles = StyleSheet.create({column: {width: 64}, line: {flexGrow: 1, width: 2}});
