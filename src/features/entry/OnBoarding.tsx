/*
 * Runs the opening screen, on which the user looks for an event. It goes from the logo to an
 * introduction by a timer, and from there to the search by a tap. The typed text is kept here and
 * the outcome in the search hook, so the same search can be repeated on a retry or when the
 * connection returns. In a group build the list is asked for at once and already shows during the
 * introduction. Each time the screen gains focus, the language is set back to English.
 */
import {useEffect, useEffectEvent, useLayoutEffect, useReducer, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {DeeplinkService} from '@/app/services/DeeplinkService';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {getAppLanguage, LanguageText, setLanguageContent} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {Appearing} from '@/core/ui/Appearing';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {buildValue} from '@/platform/buildConfig';
import {clearEmailToken} from '@/state/appUser/appUserSlice';
import {eventBasedAppSetup} from '@/state/dictionaries/eventBasedAppSetup';
import {useAppDispatch} from '@/state/hooks';
import {type SKTextInputRef} from '@/ui/input/SKTextInput';
import {EventList} from './components/EventList';
import {FinderHeader} from './components/FinderHeader';
import {OnboardingHeader} from './components/OnboardingHeader';
import {FinderStage} from './FinderStage';
import {useSearchEvent} from './useSearchEvent';

/**
 * Both times count from mounting: the introduction comes after 100 ms and `AppIsReady` after 500,
 * which is 400 ms later.
 */
const LOGO_TIME = 100;
const READY_AFTER = 500;
/** The field stands still by then. */
const FOCUS_AFTER = 500;

/** Finds the event that the user came for. */
export function OnBoarding() {
  const dispatch = useAppDispatch();
  const search = useSearchEvent();
  const {searchEvent} = search;
  const [stage, setStage] = useState(FinderStage.Logo);
  const [query, setQuery] = useState('');
  // Lower edge of the search button, measured within the introduction: a button at y 300 with a
  // height of 48 gives 348.
  const [buttonBottom, setButtonBottom] = useState(0);
  const field = useRef<SKTextInputRef>(null);
  const focusTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isGroup = Boolean(buildValue('MR_GROUP_ID'));
  useEnglish();

  useEffect(() => {
    dispatch(clearEmailToken());
    const timers = [
      setTimeout(() => setStage(FinderStage.Introduction), LOGO_TIME),
      setTimeout(() => Events.trigger(EventNames.AppIsReady), READY_AFTER),
    ];
    // The ref is read when the cleanup runs, not when the effect starts, so a focus timer set by a
    // later tap is cleared too.
    return () => [...timers, focusTimer.current].forEach(clearTimeout);
  }, [dispatch]);

  useEffect(() => {
    if (isGroup) searchEvent('', true);
  }, [isGroup, searchEvent]);

  // An effect event sees the current query and outcome, although the subscription below is made
  // just once.
  const connectionChanged = useEffectEvent((isConnected: boolean) => {
    // Compares with false on purpose: before the first outcome the value is undefined, and then
    // there is nothing to repeat.
    if (isConnected && search.outcome?.isAnswer === false) searchEvent(query, true);
  });
  useEffect(() => Events.subscribe(EventNames.InternetChange, 'OnBoarding', status => connectionChanged(status)), []);

  const find = (text: string) => {
    // Kept so that a retry or a returning connection repeats the latest text.
    setQuery(text);
    searchEvent(text, isGroup);
  };
  const startSearch = () => {
    LayoutAnimationUtil.animateEaseInOut(true);
    setStage(FinderStage.Search);
    focusTimer.current = setTimeout(() => field.current?.ext_focus(), FOCUS_AFTER);
  };

  const isIntroduction = stage === FinderStage.Introduction;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor()]}>
      <FinderHeader ref={field} stage={stage} buttonBottom={buttonBottom} onSearch={find} />
      {isIntroduction && (
        <View style={[CommonStyles.narrow, styles.introduction]}>
          {!isGroup && <OnboardingHeader />}
          <SKTextLabel text={LanguageText.onboardingLabel} fontType="medium" color={SKColors.grey500} />
          <SKButton
            type="secondary"
            icon={SKIconType.search}
            text={LanguageText.dynamic.kSearchText}
            onPress={startSearch}
            onLayout={({nativeEvent: {layout}}) => setButtonBottom(layout.y + layout.height)}
            style={BackgroundColor(SKColors.grey10)}
          />
        </View>
      )}
      {(stage === FinderStage.Search || (isIntroduction && isGroup)) && (
        <Appearing style={[CommonStyles.flexOne, isIntroduction && BackgroundColor(SKColors.grey50)]}>
          <EventList search={search} query={query} asCards={isIntroduction} onRetry={() => searchEvent(query, true)} />
        </Appearing>
      )}
    </View>
  );
}

/** Outside an event the app speaks English, also after the sign-in of an event in another language was closed. */
function useEnglish(): void {
  const isFocused = useScreenFocus();
  // The count itself is not used. The texts are read from a module object rather than from state,
  // so changing them draws nothing until something forces a render.
  const [, redraw] = useReducer((count: number) => count + 1, 0);

  // A layout effect runs before the screen is painted, so the redraw replaces texts in the other
  // language before they can be seen.
  useLayoutEffect(() => {
    if (!isFocused) return;
    // Has to be read before the next line sets the language, or it would find English each time.
    const wasOther = getAppLanguage() !== 'en';
    setLanguageContent('en');
    // Turns a layout that still runs from right to left, if need be after the sign-in that is about to open.
    void eventBasedAppSetup({applyRestart: !DeeplinkService.isSignInPending()});
    if (wasOther) redraw();
  }, [isFocused]);
}

const styles = StyleSheet.create({
  introduction: {padding: SKMargin.m24, gap: SKMargin.m12},
});
