/*
 * Sets up what surrounds the dashboard and leaves its content to the main component. That
 * component reports whether it has scrolled past the cover, and this one state picks the header
 * and, together with the focus, the colour of the status bar. A timer started on mounting
 * announces that the app is ready.
 */
import {useCallback, useEffect, useRef, useState} from 'react';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors} from '@/core/theme/SKColors';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {showStatusBar} from '@/platform/statusBar';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {OverviewTitle} from './components/OverviewTitle';
import {OverviewMain} from './OverviewMain';
import {useAdPopups} from './useAdPopups';
import {useMandatorySurvey} from './useMandatorySurvey';

/** Pushes and links wait until the dashboard stands. */
const READY_AFTER = 1000;

/**
 * The header settings are built once, outside the component, so a render without a change hands
 * over the same object.
 */
const buttons = {left: NavButtonType.Menu, right: NavButtonType.Search, hideShimmer: true};
const overCover = {...buttons, gradient: true, color: SKColors.whiteNoChange};
const overContent = {...buttons, text: <OverviewTitle />, style: CommonStyles.shadow};

/** The event's home screen. */
export function Overview() {
  const isFocused = useScreenFocus();
  const [isPastCover, setPastCover] = useState(false);
  useFocusAnalytics('overview');
  useMandatorySurvey();
  useAdPopups();

  useEffect(() => {
    const timer = setTimeout(() => Events.trigger(EventNames.AppIsReady), READY_AFTER);
    // A dashboard that goes away within the second never announces itself.
    return () => clearTimeout(timer);
  }, []);

  useHeader(isPastCover ? overContent : overCover);
  useEffect(() => {
    // Above the content the bar looks as everywhere else.
    if (isFocused && !isPastCover) return showStatusBar({content: 'light'});
    return undefined;
  }, [isFocused, isPastCover]);

  // Scroll events come in a stream with mostly the same answer. The ref lets repeats be dropped
  // while the callback keeps its identity, which the memoised main component needs.
  const shown = useRef(false);
  const toggleNavBar = useCallback((isPast: boolean) => {
    if (isPast === shown.current) return;
    shown.current = isPast;
    // A layout animation applies to the next layout change, so it has to be set up before the
    // state.
    LayoutAnimationUtil.animateEaseInOut();
    setPastCover(isPast);
  }, []);
  return <OverviewMain toggleNavBar={toggleNavBar} />;
}
