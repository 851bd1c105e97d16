import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {setLanguageContent} from '@/core/language/LanguageText';
import {type EventRow} from '@/core/records/eventRecords';
import {updateEventInfo} from '@/state/appUser/signInOperations';
import {store} from '@/state/store';
import {type SpokenLanguageRecord} from './eventSections';

/** Takes the user into an event, as a guest as long as nobody is signed in. */
export async function enterEvent(row: EventRow): Promise<void> {
  await store.dispatch(updateEventInfo(row));
  Events.trigger(EventNames.UserStateChanged, true);
}

/** The sign-in of an event speaks the event's language. */
export function speakEventLanguage(language: SpokenLanguageRecord | null | undefined): void {
  if (language?.['tr-lang']) setLanguageContent(language['tr-lang'], language.translations);
}
