import {pickRandom} from '@/core/common/recordHelpers';
import {type AdRecord} from '@/core/records/eventRecords';
import {selHomeAds, selSplashAds} from '@/state/appEvent/appEventSelectors';
import {currentStay, isCurrentStay} from '@/state/stay';
import {type RootState} from '@/state/store';
import {showAdPopup} from './showAdPopup';

/** Before the first advertisement, and after one has closed. */
const PAUSE = 500;

/**
 * The advertisements that open over the dashboard: one over the whole screen and then one in its middle, and no more
 * until the app or the event is entered anew.
 */
export function createAdSequence(getState: () => RootState) {
  const stay = currentStay();
  let stage: 'start' | 'splash' | 'between' | 'over' = 'start';
  let mayGoOn = false;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isEnded = false;

  const later = (run: () => void) => {
    if (isEnded) return;
    timer = setTimeout(() => {
      if (isCurrentStay(stay)) run();
    }, PAUSE);
  };
  const show = (ads: AdRecord[], fullScreen: boolean, onPress: (isOpened: boolean) => void) => {
    const adObject = pickRandom(ads);
    if (adObject) showAdPopup({fullScreen, adObject, onPress});
  };

  const step = () => {
    const splashAds = selSplashAds(getState());
    const homeAds = selHomeAds(getState());
    if (stage === 'start' && splashAds.length > 0) {
      stage = 'splash';
      later(() =>
        show(splashAds, true, isOpened =>
          later(() => {
            // The next one covers neither what this one has opened nor a screen that the user has gone on to.
            if (isOpened) mayGoOn = false;
            stage = 'between';
            step();
          }),
        ),
      );
    } else if (stage === 'start') {
      stage = 'between';
    }
    if (stage === 'between' && mayGoOn && homeAds.length > 0) {
      stage = 'over';
      show(homeAds, false, () => undefined);
    }
  };

  return {
    /** The dashboard has the focus, or there are other advertisements. */
    resume() {
      mayGoOn = true;
      step();
    },
    pause() {
      mayGoOn = false;
    },
    end() {
      isEnded = true;
      clearTimeout(timer);
    },
  };
}
