/*
 * Finds what a note is about, names it and opens it. A note has a separate id field for each kind
 * of subject; subjectOf turns these into one type and id, on which the other two functions build.
 * Companies are looked up as stored rows, people in the store.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type NoteRecord, type NoteSubjectRecord} from '@/core/records/userRecords';
import {findRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {store} from '@/state/store';
import {fullNameOf} from '@/ui/people/fullNameOf';

/**
 * The order decides when several ids are set, and each word is also the start of a field name:
 * 'sponsor' reads `sponsorid`.
 */
const KINDS = ['sponsor', 'exhibitor', 'speaker', 'attendee'] as const;

/** Whom or what a note is about. */
export function subjectOf(note: NoteRecord): Omit<NoteSubjectRecord, 'name'> | undefined {
  for (const type of KINDS) {
    // An id of 0 counts as none: with sponsorid 0 and speakerid 7 the subject is speaker 7.
    const id = note[`${type}id`];
    if (id) return {type, id};
  }
  return undefined;
}

/** The subject's name, as long as the event has it. */
export function getAssociationName(note: NoteRecord): string | undefined {
  const {type, id} = subjectOf(note) ?? {};
  if (type === 'sponsor' || type === 'exhibitor') {
    // An inactive company is treated like a missing one and gives no name.
    const company = type === 'sponsor' ? findRow(SponsorModel, id) : findRow(ExhibitorModel, id);
    return company?.isactive ? (company.name ?? undefined) : undefined;
  }
  const state = store.getState();
  const person = type === 'speaker' ? selSpeakerById(state, {id}) : selAttendeeById(id)(state);
  return person && fullNameOf(person);
}

export function navigateToNoteAssociate(note: NoteRecord): void {
  const {type, id} = subjectOf(note) ?? {};
  if (!type || !id) return undefined;
  if (type === 'sponsor') return NavigationUtil.navigate('SponsorDetails', {id});
  if (type === 'exhibitor') return Events.trigger(EventNames.OpenExhibitorProfile, id);
  if (type === 'attendee') return Events.trigger(EventNames.OpenUserProfile, {userid: id});
  // The speaker screen takes the whole record and not an id, so nothing opens for a speaker whom
  // the store doesn't have.
  const speakerDetails = selSpeakerById(store.getState(), {id});
  if (speakerDetails) NavigationUtil.navigate('SingleSpeaker', {speakerDetails});
  return undefined;
}
