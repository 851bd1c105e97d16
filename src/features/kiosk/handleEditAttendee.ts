import isEqual from 'fast-deep-equal';

import {parseJson, parseRecord} from '@/core/common/parseJson';
import {pause} from '@/core/common/pause';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {type KioskAttendeeRecord, type KioskUser} from '@/core/records/kioskRecords';
import {inStay} from '@/core/stay';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {KioskUserModel} from '@/core/storage/schemas/KioskUserModel';
import {Hud} from '@/core/ui/Hud';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {hideKeyboard} from '@/platform/keyboard';
import {mergeAnswers} from '@/state/forms/ownChanges';
import {fetchProfileAnswers, updateAttendeeProfileInfo} from '@/state/operations/profileOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {store} from '@/state/store';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {chooseDesign} from './badgeDesign';
import {answerAsIn, answerTextOf, buildResponsesFromFormJson, fieldsOnBadge, nameFields} from './badgeFields';
import {fetchCheckoutForms} from './kioskData';
import {findKioskUserById, recordOf} from './kioskUsers';
import {showMultiInputPopup} from './showMultiInputPopup';
import {askForKioskPasscode} from './showPasscodePopup';

/** People wait: after that the forms that are there will do. */
const FORMS_LIMIT = 2000;
/** The sheet has gone by then. */
const REDRAW_AFTER = 500;

export type EditRequest = {
  userid: number;
  /** Makes the badge anew. */
  onGenerateHTML: (attendee: KioskUser) => unknown;
};

async function refreshForms(): Promise<void> {
  if (!NetworkAPI.userAccess.isConnected) return;
  Hud.showHud();
  await inStay(Promise.race([fetchCheckoutForms(), pause(FORMS_LIMIT)]));
  Hud.hideHud();
}

/** The questions of the attendee's own form, with the answers; nothing without such a form. */
function readResponses(record: KioskAttendeeRecord): FormFieldRecord[] | undefined {
  const form = store.getState().appOther.eventForms.checkout?.find(({formid}) => formid === (record.formid ?? 0));
  const fields = parseJson<FormFieldRecord[]>(form?.formjson);
  return Array.isArray(fields) ? buildResponsesFromFormJson(fields, parseRecord(record.form_values)) : undefined;
}

const isName = ({id}: Pick<FormFieldRecord, 'id'>) => id === 'firstname' || id === 'lastname';

/** The attendee's profile with the corrected answers; nothing when it did not come or stays as it is. */
async function correctProfile(
  appuserid: number,
  fields: FormFieldRecord[],
  responses: FormFieldRecord[],
): Promise<FormFieldRecord[] | undefined> {
  const stored = await fetchProfileAnswers(appuserid);
  const values = new Map(fields.map(({id, value}) => [id, value]));
  const corrected = responses.map(field =>
    values.has(field.name) ? {...field, value: values.get(field.name)} : field,
  );
  if (!stored?.length) return stored && corrected;
  const asStored = (form: FormFieldRecord[]) =>
    form.flatMap(field => {
      const question = stored.find(({name}) => name === field.name);
      // A profile need not ask for the names, which are columns of their own.
      if (!question && isName({id: field.name})) return [];
      return {...field, value: answerAsIn(question ?? field, field)};
    });
  return mergeAnswers(asStored(responses), asStored(corrected), stored, ({name}) => name);
}

/** Sends what was changed, without the kiosk waiting for it. The badge has it in any case. */
async function sendChanges(appuserid: number, fields: FormFieldRecord[], responses: FormFieldRecord[]): Promise<void> {
  if (!fields.length) return;
  const names = fields.filter(isName).map(({id, value}) => [id, value]);
  const profile = responses.length ? await correctProfile(appuserid, fields, responses) : undefined;
  if (responses.length && !profile) showNoAnswer();
  if (!names.length && !profile) return;
  const changes = {...Object.fromEntries(names), ...(profile && {responses: JSON.stringify(profile)})};
  await updateAttendeeProfileInfo({appuserid, ...changes});
}

/** Changes the kiosk's own copy, from which the badge is made. */
function keepChanges(appuserid: number, fields: FormFieldRecord[]): void {
  const user = findKioskUserById(appuserid);
  if (!user) return;
  const record = recordOf(user);
  const names = fields.filter(isName);
  for (const {id, value} of names) record[id as 'firstname'] = String(value ?? '').trim();
  // Some attendees have no names but this one, and a badge without names changes none.
  if (names.length) record.username = fullNameOf(record);
  const answers = fields.filter(field => !isName(field)).map(field => [field.id, answerTextOf(field)]);
  if (answers.length) {
    record.form_values = JSON.stringify({...parseRecord(record.form_values), ...Object.fromEntries(answers)});
  }
  const changed = KioskUserModel.generate(record);
  const {username, answers: searched, metadata} = changed;
  updateRealmObjectWithID(KioskUserModel, appuserid, {username, answers: searched, metadata});
}

/** Lets the staff correct what an attendee's badge says, and then makes the badge anew. */
export async function handleEditAttendee({userid, onGenerateHTML}: EditRequest): Promise<void> {
  hideKeyboard();
  if (!(await askForKioskPasscode('kEnterKioskPasscodeToSave'))) return;
  const user = findKioskUserById(userid);
  if (!user) return;
  await refreshForms();

  const record = recordOf(user);
  const responses = readResponses(record);
  const design = chooseDesign(store.getState().appOther.badgetemplates ?? [], record.usercategory);
  if (responses && !design?.template) return SKToastMsg.showToast({title: 'No badge template found'});
  const fields = responses && design ? fieldsOnBadge(design, responses, record) : nameFields(record);
  if (!fields.length) return SKToastMsg.showToast({title: 'No editable fields found in badge template'});

  showMultiInputPopup({
    title: LanguageText.dynamic.kEditDetails,
    btnText: LanguageText.dynamic.kUpdate,
    fields,
    onPress(answered) {
      const changed = answered.filter(({id, value}) => !isEqual(value, fields.find(field => field.id === id)?.value));
      void sendChanges(userid, changed, responses ?? []);
      keepChanges(userid, changed);
      setTimeout(() => {
        const corrected = findKioskUserById(userid);
        if (corrected) onGenerateHTML(corrected);
      }, REDRAW_AFTER);
    },
  });
}
