import {StyleSheet, View, type ViewProps} from 'react-native';

import {isRTL} from './layoutDirection';
import {type ListCellModule} from './listCell.types';

/** Lists count the place of a column from the left, which a phone turns around by itself. */
function TurnedCell({style, ...cell}: ViewProps) {
  const {left, ...place} = StyleSheet.flatten(style);
  return <View {...cell} style={[place, {start: left}]} />;
}

export const listCell: ListCellModule['listCell'] = isRTL() ? TurnedCell : undefined;
