import {isScreenTaken, untilCalm} from '@/app/services/calm';
import {Common} from '@/core/common/Common';
import {type AdRecord} from '@/core/records/eventRecords';
import {selHomeAds, selSplashAds} from '@/state/appEvent/appEventSelectors';
import {type RootState} from '@/state/store';
import {showAdPopup} from './showAdPopup';

/** Before the first advertisement, and after one has closed. */
const PAUSE = 500;

type Step = () => void;

/**
 * The advertisements that open over the dashboard: one over the whole screen and then one in its middle, and no more
 * until the app or the event is entered anew. None covers what the user has opened.
 */
export function createAdSequence(getState: () => RootState) {
  let isFocused = false;
  let isEnded = false;
  /** What a return to the dashboard, or a change of the advertisements, leads to. */
  let next: Step | undefined = begin;
  /** What waits until nothing has been in its way for a moment. */
  let waiting: Step | undefined;

  async function afterPause(step: Step): Promise<void> {
    waiting = step;
    await untilCalm(PAUSE);
    if (isEnded || !isFocused || waiting !== step) return;
    waiting = undefined;
    step();
  }

  function show(ads: AdRecord[], fullScreen: boolean, onPress: (isOpened: boolean) => void): void {
    next = undefined;
    const adObject = Common.pickRandom(ads);
    if (adObject) showAdPopup({fullScreen, adObject, onPress});
  }

  function begin(): void {
    next = showHomeAd;
    if (selSplashAds(getState()).length > 0) void afterPause(showSplashAd);
    else showHomeAd();
  }

  function showSplashAd(): void {
    show(selSplashAds(getState()), true, isOpened => {
      next = showHomeAd;
      // What it has opened keeps the screen until the user comes back from there.
      if (!isOpened) void afterPause(showHomeAd);
    });
  }

  function showHomeAd(): void {
    const ads = selHomeAds(getState());
    if (ads.length === 0) return;
    if (isScreenTaken()) void afterPause(showHomeAd);
    else show(ads, false, () => undefined);
  }

  return {
    /** The dashboard has the focus, or there are other advertisements. */
    resume() {
      isFocused = true;
      if (waiting) void afterPause(waiting);
      else next?.();
    },
    pause() {
      isFocused = false;
    },
    end() {
      isEnded = true;
    },
  };
}
