/*
 * Turns a found event into an event record, puts on its look and texts, and only then navigates,
 * so that the sign-in screen opens with both in place.
 */
import {setLanguageContent} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommonScreens} from '@/core/navigation/routes';
import {type EventSearchRecord} from '@/core/records/eventRecords';
import {applyEventLook} from '@/state/dictionaries/eventBasedAppSetup';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';

/** Opens the sign-in of an event, which has the event's look and speaks its language. */
export function openEventSignIn(row: EventSearchRecord, options?: Omit<CommonScreens['SignIn'], 'event'>): void {
  const {language} = row;
  const event = eventDictionary(row);
  applyEventLook(event);
  // Without a language code the texts that are already set stay.
  if (language?.['tr-lang']) setLanguageContent(language['tr-lang'], language.translations);
  NavigationUtil.navigate('Common', {screen: 'SignIn', params: {event, ...options}});
}
