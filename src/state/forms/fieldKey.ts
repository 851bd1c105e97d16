import {type FormFieldRecord} from '@/core/records/formRecords';

/** Tells a field from all others of its form, in which an event's field can have the id of one of the app's own. */
export const fieldKey = ({id = '', taborder}: FormFieldRecord): string => (taborder === -1 ? `own/${id}` : id);
