/*
 * Draws the bar at the bottom of the dashboard with two tabs, one for the dashboard itself and one
 * that opens the list of leads. Which tab is the current one is not kept as state: it is the one
 * without an open function. Colour, marker and the selected flag for screen readers are all
 * derived from that.
 */
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** Leads from the dashboard to the list. */
export function LeadBottom() {
  const {navigate} = useRootNavigation();
  const {kDashboardText, KLeadsText} = LanguageText.dynamic;
  // Leaving open undefined marks the tab as the current page and also leaves it without a press
  // handler. Giving the first tab a function would take away its highlight.
  const tabs = [
    {icon: SKIconType.home, text: kDashboardText, open: undefined},
    {icon: SKIconType.group, text: KLeadsText, open: () => navigate('MyLeads')},
  ];
  return (
    <SafeAreaView edges={['bottom']} accessibilityRole="tablist" style={[CommonStyles.flexRow, BackgroundColor()]}>
      {tabs.map(({icon, text, open}) => {
        const color = open ? SKColors.grey400 : SKColors.theme;
        // The text doubles as the key, so the two labels must differ in every language.
        return (
          <CustomButton
            key={text}
            accessibilityRole="tab"
            aria-selected={!open}
            onPress={open}
            style={[CommonStyles.flexOne, CommonStyles.flexCenter, styles.tab, BorderColor(SKColors.grey100)]}
          >
            {!open && <View style={[styles.bar, BackgroundColor(SKColors.theme)]} />}
            <SKIcon icon={icon} size={SKFontSize.size16} color={color} />
            <SKTextLabel text={text} fontSize={SKFontSize.size10} color={color} numberOfLines={1} />
          </CustomButton>
        );
      })}
    </SafeAreaView>
  );
}

/**
 * The marker is positioned absolutely, so it takes no room and the icons of both tabs stay level.
 * It spans the tab less 60 at either end: on a tab 195 wide it is 75 wide. Using start and end
 * instead of left and right keeps it right for languages written from right to left.
 */
const styles = StyleSheet.create({
  tab: {height: 56, gap: SKMargin.m4, borderTopWidth: 1},
  bar: {
    position: 'absolute',
    top: 0,
    start: 60,
    end: 60,
    height: 3,
    borderBottomStartRadius: 10,
    borderBottomEndRadius: 10,
  },
});
