/*
 * Builds the page that lets one choose among the sections and see each in light or dark and in
 * either reading direction. The chosen index picks an entry of the section table, which decides
 * whether the section stands alone or inside a scroll view. Theme, platform root and sample store
 * wrap everything, so the section, the overlays, the toast and the offline notice read the same
 * values. Appearance is kept in the state here, while a change of direction restarts the app.
 */
import {type ComponentType, useEffect, useMemo, useState} from 'react';
import {StyleSheet, useColorScheme, useWindowDimensions, View} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {SafeAreaProvider, SafeAreaView} from 'react-native-safe-area-context';
import {Provider} from 'react-redux';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {Hud} from '@/core/ui/Hud';
import {InternetOffline} from '@/core/ui/InternetOffline';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {forceRTL, isRTL, restartApp} from '@/platform/layoutDirection';
import {PlatformRoot} from '@/platform/PlatformRoot';
import {preparePlatform} from '@/platform/prepare';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {ScreenOverlayContainer} from '@/ui/overlay/ScreenOverlayContainer';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {BaseUiSection} from './BaseUiSection';
import {DesignsSection} from './DesignsSection';
import {FormsSection} from './FormsSection';
import {HeadersSection} from './HeadersSection';
import {InputsSection} from './InputsSection';
import {ListsSection} from './ListsSection';
import {MediaSection} from './MediaSection';
import {PeopleSection} from './PeopleSection';
import {PickersSection} from './PickersSection';
import {PinnedSection} from './PinnedSection';
import {sampleStore} from './sampleAttendees';
import {TabsSection} from './TabsSection';

/** A section that brings its own list fills the page; the others scroll. */
const sections: {name: string; Section: ComponentType; fillsPage?: boolean}[] = [
  {name: 'Base', Section: BaseUiSection},
  {name: 'Headers', Section: HeadersSection, fillsPage: true},
  {name: 'Inputs', Section: InputsSection},
  {name: 'Forms', Section: FormsSection},
  {name: 'Designs', Section: DesignsSection},
  {name: 'Pickers', Section: PickersSection},
  {name: 'Tabs', Section: TabsSection},
  {name: 'Pinned tabs', Section: PinnedSection, fillsPage: true},
  {name: 'Lists', Section: ListsSection, fillsPage: true},
  {name: 'People', Section: PeopleSection},
  {name: 'Media', Section: MediaSection, fillsPage: true},
];

/** Shows what all areas share, part by part, for those who work on it. Development builds alone can open it. */
export function Showcase() {
  const systemIsDark = useColorScheme() === 'dark';
  // The system's setting counts for the first render only. Later changes of the system don't reach
  // this state; the button does.
  const [isDarkMode, setDarkMode] = useState(systemIsDark);
  const [chosen, setChosen] = useState(0);
  const {width, height} = useWindowDimensions();
  // Runs once after the first render, which doesn't wait for it. The void drops the result,
  // because an effect may return nothing but a cleanup function.
  useEffect(() => void preparePlatform(), []);
  // A square window counts as portrait.
  const landscape = width > height;
  // Written during render, so it is up to date before any child renders. Changing a plain object
  // makes nothing render again, so a section that has read it follows through its key, which holds
  // isDarkMode and mounts it anew.
  EVENT_CONSTANTS.isDarkMode = isDarkMode;
  // Keeps one object until the appearance or the orientation changes. A new object on each render
  // would make all readers of the context render again whenever another section is chosen. The
  // width itself is no dependency: going from 400 to 500 in a window 900 high changes nothing
  // here.
  const theme = useMemo(
    () => ({isDarkMode, color: colorWithOpacity(SKColors.theme), landscape}),
    [isDarkMode, landscape],
  );
  // The strip gets the same array as its data, so the index it reports fits without conversion.
  // Between two sections that scroll, the scroll view has the same type and key and stays mounted,
  // while the section within is replaced.
  const {Section, fillsPage} = sections[chosen];

  return (
    <SafeAreaProvider>
      <ThemeContext.Provider value={theme}>
        <GestureHandlerRootView style={CommonStyles.flexOne}>
          <PlatformRoot>
            <Provider store={sampleStore}>
              <SafeAreaView style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey10)]}>
                <View style={[CommonStyles.row, CommonStyles.paddingHorizontal16, BackgroundColor()]}>
                  <SKTextLabel
                    text="Showcase"
                    fontType="bold"
                    fontSize={SKFontSize.size20}
                    style={CommonStyles.flexOne}
                    accessibilityRole="header"
                  />
                  <SKButton
                    type="text"
                    text={isDarkMode ? 'Light' : 'Dark'}
                    onPress={() => setDarkMode(!isDarkMode)}
                    style={CommonStyles.paddingHorizontal12}
                  />
                  <SKButton
                    type="text"
                    text={isRTL() ? 'Left to right' : 'Right to left'}
                    onPress={() => {
                      // The direction has to be set before the restart, as React Native applies a
                      // changed layout direction when the app starts again.
                      forceRTL(!isRTL());
                      restartApp();
                    }}
                    style={CommonStyles.paddingHorizontal12}
                  />
                </View>
                <ScrollableSegment data={sections} selectedIndex={chosen} onPress={setChosen} />
                {/* Built anew with the appearance, as the screens of the app are when they open. */}
                {fillsPage ? (
                  <Section key={`${isDarkMode}`} />
                ) : (
                  <SKKeyboardAwareScrollView key={`${isDarkMode}`} contentContainerStyle={styles.content}>
                    <Section />
                  </SKKeyboardAwareScrollView>
                )}
              </SafeAreaView>
              <ScreenOverlayContainer />
              <SKToastMsg />
              <Hud />
              <InternetOffline />
            </Provider>
          </PlatformRoot>
        </GestureHandlerRootView>
      </ThemeContext.Provider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m24},
});
