import {enterEvent} from '@/app/setup/enterEvent';
import {openEventSignIn} from '@/app/setup/openEventSignIn';
import {type EventSearchRecord} from '@/core/records/eventRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {hideKeyboard} from '@/platform/keyboard';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';
import {EventPreview, type PreviewOutcome} from './components/EventPreview';
import {inEventLanguage} from './eventTexts';

/** The sheet slides away meanwhile. */
const SHEET_RUN = 300;

/** The event that the user has decided on is about to open. */
let isEntering = false;

/** Shows what an event is about and carries out what the user decides there. */
export function showEventPreview(row: EventSearchRecord): void {
  if (isEntering) return;
  const {language} = row;
  const event = eventDictionary(row);
  let isDecided = false;

  const close = (outcome?: PreviewOutcome) => {
    if (isDecided) return;
    isDecided = true;
    ScreenOverlayManager.close(id);
    if (outcome === 'SignIn') {
      openEventSignIn(row);
    } else if (outcome !== undefined) {
      isEntering = true;
      setTimeout(() => {
        isEntering = false;
        void enterEvent(row);
      }, SHEET_RUN);
    }
  };

  hideKeyboard();
  const id = ScreenOverlayManager.showCustomView(
    <EventPreview event={event} language={language} close={close} />,
    true,
    {
      showBar: true,
      disableAnimation: event.settings?.custom_settings.disable_modal_anim?.android,
      label: inEventLanguage(event.eventname, language),
    },
  );
}
