import {type RefObject} from 'react';
import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {BottomBarTab} from './BottomBarTab';
import {useBottomTabs} from './useBottomTabs';

type BottomBarProps = {
  /** The screen's main list: a touch of the screen's own tab brings it back to its top. */
  refList?: RefObject<unknown>;
};

/** The event's tabs at the foot of its menu screens. */
export function BottomBar({refList}: BottomBarProps) {
  const {tabs, selectedId, press} = useBottomTabs(refList);
  if (tabs.length < 2) return <SafeAreaView edges={['bottom']} style={BackgroundColor(SKColors.grey50)} />;
  return (
    <SafeAreaView edges={['bottom']} style={[styles.bar, BackgroundColor()]} accessibilityRole="tablist">
      {tabs.map(tab => (
        <BottomBarTab key={tab.tabid} tab={tab} isSelected={tab.tabid === selectedId} onPress={press} />
      ))}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  bar: {...StyleSheet.flatten(CommonStyles.flexRow), boxShadow: '0 -1px 6px rgba(0, 0, 0, 0.1)'},
});
