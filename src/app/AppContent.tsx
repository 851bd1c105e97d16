import {useEffect, useLayoutEffect} from 'react';
import {useColorScheme, useWindowDimensions} from 'react-native';
import {initialWindowMetrics, SafeAreaProvider} from 'react-native-safe-area-context';

import {APP_CONFIGS, EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {getAppLanguage} from '@/core/language/LanguageText';
import {BackgroundColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {Boundary} from '@/core/ui/Boundary';
import {Hud} from '@/core/ui/Hud';
import {InternetOffline} from '@/core/ui/InternetOffline';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {TouchGuard} from '@/core/ui/TouchGuard';
import {showStatusBar} from '@/platform/statusBar';
import {setWindowWidth} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {AboveOfflineBar} from './AboveOfflineBar';
import {FlipView} from './FlipView';
import {LaterPartsContext} from './LaterPartsContext';
import {AppNavigation} from './navigation/AppNavigation';
import {useLaterParts} from './useLaterParts';
import {windowLayout} from './windowLayout';

/** A browser measures them only after the first frame, which would stay empty without them. */
const noInsets = {top: 0, right: 0, bottom: 0, left: 0};

/** Keeps the appearance of the whole app, and what lies over all of its screens. */
export function AppContent() {
  const dispatch = useAppDispatch();
  const parts = useLaterParts();
  const appearance = useAppSelector(state => state.appSettings.appAppearance);
  const themecolor = useAppSelector(state => state.appEvent.eventInfo?.themecolor);
  // Texts are read while drawing, so everything is drawn anew as soon as those of another language are there.
  useAppSelector(getAppLanguage);
  const systemIsDark = useColorScheme() === 'dark';
  const isDarkMode = appearance === 'auto' ? systemIsDark : appearance === 'dark';
  const {width, height} = useWindowDimensions();
  const {landscape, sideMenuWidth, usableWidth} = windowLayout(width, height);

  // Everything below reads these while it is drawn.
  EVENT_CONSTANTS.isDarkMode = isDarkMode;
  APP_CONFIGS.sideMenuWidth = sideMenuWidth;

  useLayoutEffect(() => {
    dispatch(setWindowWidth(usableWidth));
  }, [dispatch, usableWidth]);
  useEffect(() => {
    const symbols = isDarkMode ? 'light' : 'dark';
    return showStatusBar({content: symbols, buttons: symbols});
  }, [isDarkMode]);

  return (
    // A new record at every drawing redraws all that shows colours or texts.
    <ThemeContext value={{isDarkMode, color: themecolor || colorWithOpacity(SKColors.theme), landscape}}>
      <SafeAreaProvider
        initialMetrics={initialWindowMetrics}
        initialSafeAreaInsets={noInsets}
        style={BackgroundColor(SKColors.blackNoChange)}
      >
        <TouchGuard>
          <AboveOfflineBar>
            <FlipView>
              <LaterPartsContext value={parts}>
                <AppNavigation />
              </LaterPartsContext>
            </FlipView>
          </AboveOfflineBar>
          <SKToastMsg />
          {parts && (
            <Boundary name="What lies over the screens" fallback={() => null}>
              <parts.GamificationPointsPopup />
              <parts.VideoPip />
            </Boundary>
          )}
          <Hud />
          <InternetOffline />
        </TouchGuard>
      </SafeAreaProvider>
    </ThemeContext>
  );
}
