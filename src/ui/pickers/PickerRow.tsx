/*
 * Draws one entry of a picker as a touchable row, with either the entry's own component or an icon
 * and a label. A touch hands the whole entry and its place back to the list, which decides what
 * follows; the row itself keeps no state.
 */
import {type ComponentType} from 'react';
import {type StyleProp, type TextStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

export type PickerItemRecord<Id = unknown> = {
  id: Id;
  title: string;
  icon?: SKIconType;
  /** "destructive" warns in red. */
  type?: 'destructive' | 'normal';
  /** Drawn in place of icon and label. */
  customView?: ComponentType;
  txtStyle?: StyleProp<TextStyle>;
};

type PickerRowProps<Id> = {
  item: PickerItemRecord<Id>;
  /** Where the row stands in the list as shown. */
  place: number;
  /** Absent where no entry holds already, as in a list of actions. */
  isSelected?: boolean;
  /**
   * Holds for rows of icon and label; a `customView` sets its own height.
   */
  minHeight: number;
  onPress: (item: PickerItemRecord<Id>, place: number) => void;
};

function PickerLine<Id>({item, place, isSelected, minHeight, onPress}: PickerRowProps<Id>) {
  // Renamed with a capital, because JSX takes a lower-case name for a built-in element.
  const {title, icon, type, customView: CustomView, txtStyle} = item;
  // Red wins over the choice: a destructive entry stays red even when it is the current one.
  const color = type === 'destructive' ? SKColors.red200 : isSelected ? SKColors.theme : SKColors.grey700;
  return (
    <CustomButton
      accessibilityRole={isSelected === undefined ? 'button' : 'radio'}
      aria-checked={isSelected}
      onPress={() => onPress(item, place)}
      style={[
        CommonStyles.paddingHorizontal16,
        !CustomView && [CommonStyles.row, CommonStyles.paddingVertical12, {minHeight}],
      ]}
    >
      {CustomView ? (
        <CustomView />
      ) : (
        <>
          {icon !== undefined && (
            <SKIcon icon={icon} size={SKFontSize.size20} color={color} style={CommonStyles.adjacentGap} />
          )}
          <SKTextLabel text={title} shouldParse color={color} style={[CommonStyles.flexOne, txtStyle]} />
        </>
      )}
    </CustomButton>
  );
}

/**
 * Wrapping loses the type parameter, and the cast brings `Id` back for callers.
 */
export const PickerRow = memo(PickerLine) as typeof PickerLine;
