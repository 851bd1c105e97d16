import {DrawerActions, NavigationRouteContext} from '@react-navigation/native';
import {type ReactElement, useContext, useEffect} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {navigateWith, navigationRef} from '@/core/navigation/navigationRef';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {welcomeNextTouch} from '@/core/ui/TouchGuard';
import {nameScreen} from '@/platform/announce';
import {hideKeyboard} from '@/platform/keyboard';
import {closeScreen, type ScreenNavigation} from '@/ui/navigation/closeScreen';
import {NAV_BUTTON_WIDTH, NavButton} from './NavButton';
import {NavButtonType} from './NavButtonType';
import {NavShimmer} from './NavShimmer';

/** One of the usual buttons, or any other small view. */
type NavBarSlot = NavButtonType | ReactElement | false;

export type NavBarProps = {
  left?: NavBarSlot;
  text?: string | ReactElement;
  /** What the screen is called where its title is more than a text. */
  name?: string;
  /** Of the title and every glyph. */
  color?: SKColors;
  textAlign?: TextStyle['textAlign'];
  /** The buttons after the title, in this order. */
  thirdRight?: NavBarSlot;
  secondRight?: NavBarSlot;
  right?: NavBarSlot;
  /** What buttons do in place of what they do everywhere. */
  actions?: Partial<Record<NavButtonType, () => void>>;
  /** Given by the navigator. */
  navigation?: ScreenNavigation;
  hideShimmer?: boolean;
  /** Draws a dark ground under each glyph. */
  isOverPicture?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The screens that a button opens by itself. */
const targets: Partial<Record<NavButtonType, 'GlobalSearch' | 'Scanner'>> = {
  [NavButtonType.Search]: 'GlobalSearch',
  [NavButtonType.QR]: 'Scanner',
};

/** The header of every screen. */
export function NavBar({
  left = NavButtonType.Back,
  text = '',
  name: ownName = '',
  color = SKColors.grey500,
  textAlign = 'left',
  thirdRight,
  secondRight,
  right,
  actions,
  navigation,
  hideShimmer = false,
  isOverPicture,
  style,
}: NavBarProps) {
  const {landscape} = useContext(ThemeContext);
  const key = useContext(NavigationRouteContext)?.key;
  const isShown = useScreenFocus();
  const name = Common.parseCurrentLanguageContent(typeof text === 'string' ? text : ownName);
  useEffect(() => {
    if (isShown) nameScreen(name);
  }, [isShown, name]);

  // The button at the start alone would push the title out of the middle.
  const isCentred = textAlign === 'center' && !!left && !thirdRight && !secondRight && !right;

  const press = (type: NavButtonType) => {
    if (actions?.[type]) return actions[type]();
    if (type === NavButtonType.Menu) hideKeyboard();
    if (!navigation) return;
    if (type === NavButtonType.Menu) navigation.dispatch(DrawerActions.toggleDrawer());
    if (type === NavButtonType.Back || type === NavButtonType.Cross) {
      closeScreen(navigation, key);
      // Who goes back several pages needn't wait between them. On the first one, the button for the menu stands there.
      if (navigationRef.getRootState()?.index) welcomeNextTouch();
    }
    if (targets[type]) navigateWith(navigation, targets[type]);
  };
  const draw = (slot?: NavBarSlot) => {
    if (typeof slot !== 'number') return slot;
    // In a wide window the menu always shows beside the screens.
    const isNeeded = slot !== NavButtonType.Menu || !landscape;
    return isNeeded && <NavButton type={slot} color={color} isOverPicture={isOverPicture} onPress={press} />;
  };

  return (
    <SafeAreaView edges={['top']} style={[BackgroundColor(), style]}>
      <View style={[CommonStyles.row, styles.row]}>
        {draw(left)}
        {typeof text === 'string' ? (
          <SKTextLabel
            text={text}
            fontType="medium"
            fontSize={SKFontSize.size18}
            numberOfLines={2}
            color={color}
            textAlign={textAlign}
            shouldParse
            accessibilityRole={name ? 'header' : undefined}
            style={[CommonStyles.flexOne, styles.title]}
          />
        ) : (
          text
        )}
        {draw(thirdRight)}
        {draw(secondRight)}
        {draw(right)}
        {isCentred && <View style={{width: NAV_BUTTON_WIDTH}} />}
      </View>
      {!hideShimmer && <NavShimmer />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  row: {minHeight: 60, paddingHorizontal: 4},
  title: {marginHorizontal: 12},
});
