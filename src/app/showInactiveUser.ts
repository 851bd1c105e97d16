import {LanguageText} from '@/core/language/LanguageText';
import {currentStay} from '@/core/stay';
import {showAlert} from '@/core/ui/showAlert';
import {exitFromEvent} from '@/state/exit/exitFromEvent';
import {store} from '@/state/store';

let toldIn: number | undefined;

/** Tells once that the organisers have switched the user's login off. The only way on is out of the event. */
export function showInactiveUser(): void {
  if (toldIn === currentStay()) return;
  toldIn = currentStay();
  const {kInformationText, kInActiveUserMsg, kOk} = LanguageText.dynamic;
  const leave = () => void store.dispatch(exitFromEvent({isRefused: true}));
  showAlert({title: kInformationText, subtitle: kInActiveUserMsg, primary: kOk, onPress: leave}, false, true);
}
