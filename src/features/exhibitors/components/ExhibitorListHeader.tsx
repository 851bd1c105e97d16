/*
 * Draws the row of buttons above a directory and reports presses as actions. The chosen view lives
 * with the caller as selectedIndex, while pressed is a local copy that may run ahead of it. A
 * press on a view colours its icon first and then reports the action, for the list after a short
 * delay. Once selectedIndex changes, the copy follows it again.
 */
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {FilterButton} from '@/ui/filter/FilterButton';

export type ListHeaderAction = 'grid' | 'list' | 'filter';

export type ExhibitorListHeaderProps = {
  showBrowse?: boolean;
  showFilter: boolean;
  /** 0 for the grid, 1 for the list. */
  selectedIndex: number;
  filterBadge?: number;
  onPress: (action: ListHeaderAction) => void;
  /**
   * Used only together with showBrowse, which brings in the button that calls it.
   */
  onPressBrowseBy?: () => void;
  onLayout?: (height: number) => void;
};

/**
 * The order is part of the contract: a position here is what selectedIndex and pressed mean, 0 for
 * the grid and 1 for the list.
 */
const views = [
  {action: 'grid', icon: SKIconType.grid, text: 'kGridText', delay: 0},
  // The list is built anew once the touch has shown.
  {action: 'list', icon: SKIconType.list2, text: 'kListText', delay: 200},
] as const;

/** Above a directory: its menu, its two views and its filter. */
export function ExhibitorListHeader({
  showBrowse = false,
  showFilter,
  selectedIndex,
  filterBadge = 0,
  onPress,
  onPressBrowseBy,
  onLayout,
}: ExhibitorListHeaderProps) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A header that goes away within the delay must not report a view any more.
  useEffect(() => () => clearTimeout(timer.current), []);
  // The glyph answers at once.
  const [pressed, setPressed] = useState(selectedIndex);
  // The last selectedIndex seen. Comparing it while rendering, and not in an effect, corrects
  // pressed before the old icon colour is painted. Setting former as well is what ends the
  // repeated render.
  const [former, setFormer] = useState(selectedIndex);
  if (former !== selectedIndex) {
    setFormer(selectedIndex);
    setPressed(selectedIndex);
  }

  // At most one change of view is pending. If the list is pressed and the grid 100 ms later, the
  // list's timer of 200 ms is cleared and only the grid is reported; without the clearing, the
  // list would still follow and win.
  const show = (index: number) => {
    const {action, delay} = views[index];
    setPressed(index);
    clearTimeout(timer.current);
    if (delay) timer.current = setTimeout(() => onPress(action), delay);
    else onPress(action);
  };

  const {kBrowseByText} = LanguageText.dynamic;
  return (
    <View onLayout={({nativeEvent}) => onLayout?.(nativeEvent.layout.height)} style={[CommonStyles.row, styles.row]}>
      <View style={CommonStyles.flexOne}>
        {showBrowse && (
          <CustomButton
            disableEffect
            onPress={onPressBrowseBy}
            style={[CommonStyles.row, CommonStyles.alignSelfStart, styles.browse]}
          >
            <SKIcon icon={SKIconType.filter} size={SKFontSize.size16} />
            <SKTextLabel text={kBrowseByText} fontType="medium" numberOfLines={1} style={styles.browseText} />
            <SKIcon icon={SKIconType.chevronDown} size={SKFontSize.size10} />
          </CustomButton>
        )}
      </View>
      {views.map(({action, icon, text}, index) => (
        <CustomButton
          key={action}
          disableEffect
          accessibilityRole="radio"
          aria-checked={index === pressed}
          accessibilityLabel={LanguageText.dynamic[text]}
          onPress={() => show(index)}
          style={[CommonStyles.flexCenter, styles.view]}
        >
          <SKIcon icon={icon} size={SKFontSize.size18} color={index === pressed ? SKColors.theme : SKColors.grey300} />
        </CustomButton>
      ))}
      {showFilter && <FilterButton count={filterBadge} onPress={() => onPress('filter')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {minHeight: 48, paddingHorizontal: SKMargin.m8},
  browse: {minHeight: 48, paddingHorizontal: SKMargin.m8, gap: SKMargin.m8},
  browseText: {flexShrink: 1},
  view: {width: 44, height: 48},
});
