import {useMemo, useState} from 'react';

import {isServerPath} from '@/core/common/isServerPath';
import {LanguageText} from '@/core/language/LanguageText';
import {type Screens} from '@/core/navigation/routes';
import {type ProductCategoryRecord} from '@/core/records/eventRecords';
import {type FormEntryRecord, type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useDraft} from '@/state/appDrafts/useDraft';
import {selEventProductCategories} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {showError} from '@/state/operations/showError';
import {findFault} from '@/ui/form/formFaults';
import {joinPictures, splitPictures} from './entryPictures';
import {entryKinds} from './profileKinds';
import {uploadEntryPicture} from './uploadToProfile';
import {useFieldOfForm} from './useFieldOfForm';

const CATEGORY = 'productcategory';
const SUBCATEGORY = 'productsubcategory';

const optionsFrom = (names: readonly string[]) => names.map(name => ({text: name, value: name, displayfields: ''}));

/** Products are sorted into the event's categories, beside those that the form brings along. */
export function withCategories(
  fields: readonly FormFieldRecord[],
  categories: readonly ProductCategoryRecord[],
): FormFieldRecord[] {
  const chosen = fields.find(({id}) => id === CATEGORY)?.value;
  const category = categories.find(({name}) => name === chosen);
  return fields.map(field => {
    const {id, options} = field;
    if (id === CATEGORY && options) {
      const names = categories.map(({name}) => name).filter(name => !options.some(({value}) => value === name));
      return {...field, options: [...options, ...optionsFrom(names)]};
    }
    if (id === SUBCATEGORY && category) {
      return {...field, options: optionsFrom((category.master_subcategory_by_categoryid ?? []).map(({name}) => name))};
    }
    return field;
  });
}

type EntryDraft = {
  /** Of the one that is changed: a product's number, and all of a deal or coupon, which has none. */
  id?: unknown;
  /** What was filled in, by field. */
  typed: Record<string, FormFieldValue>;
};

/** One product, deal or coupon of a profile's form, while it is written. It reaches the server with the profile. */
export function useEntryEditor({item, profileType, updateId}: Screens['AddProduct']) {
  const {list, handBack} = useFieldOfForm(item, profileType);
  const entries = list as FormEntryRecord[];
  const index = updateId === undefined ? -1 : Number(updateId);
  const entry = entries.at(index < 0 ? entries.length : index);
  const {content, change} = useDraft({
    kind: 'entry',
    id: `${profileType} ${item.id} ${updateId ?? 'new'}`,
    start: (): EntryDraft => ({id: entry?.productid ?? entry, typed: {}}),
  });
  const {typed} = content;
  const categories = useAppSelector(selEventProductCategories);
  const [isSaving, setSaving] = useState(false);
  /** Each new entry begins with inputs of its own. */
  const [round, setRound] = useState(0);

  const fields = useMemo(() => {
    const filled = (item.groupfields ?? []).map((field): FormFieldRecord => {
      const key = field.id ?? '';
      const value = (key in typed ? typed[key] : (entry?.[key] as FormFieldValue)) ?? '';
      return {...field, value, ...(field.key === 'file' && {maxupload: field.maxupload ?? 1})};
    });
    return withCategories(filled, categories);
  }, [item, typed, entry, categories]);

  const answer = (field: FormFieldRecord, value: FormFieldValue) => {
    const isOther = field.id === CATEGORY && value !== field.value;
    change(held => ({typed: {...held.typed, [field.id ?? '']: value, ...(isOther && {[SUBCATEGORY]: ''})}}));
  };

  /** What a field holds once its pictures are on the server; nothing when one did not get there. */
  const send = async ({filetype, value = ''}: FormFieldRecord): Promise<FormFieldValue | undefined> => {
    if (filetype !== 'image') return value;
    const paths = splitPictures(value).map(path => (isServerPath(path) ? path : uploadEntryPicture(path, profileType)));
    const sent = await Promise.all(paths);
    return sent.every(Boolean) ? joinPictures(sent) : undefined;
  };

  /** Puts the entry into the form and tells whether it is there. */
  const store = async (): Promise<boolean> => {
    const fault = findFault(fields, entryKinds);
    if (fault) {
      showError(fault.message);
      return false;
    }
    setSaving(true);
    const values = await Promise.all(fields.map(send));
    setSaving(false);
    const {kUploadFailed, kUpdatedSuccessfully, kUploadedSuccessfully} = LanguageText.dynamic;
    if (values.includes(undefined)) {
      showError(kUploadFailed);
      return false;
    }
    // Members that the form doesn't ask for, such as a product's number, stay.
    const filled = Object.fromEntries(fields.map(({id = ''}, place) => [id, values[place]]));
    const whole = {...entry, ...filled} as FormEntryRecord;
    handBack(held => {
      const place = entry ? held.indexOf(entry) : -1;
      return place < 0 ? [...held, whole] : held.map((each, index) => (index === place ? whole : each));
    });
    change(() => ({typed: {}}));
    if (!entry) setRound(round + 1);
    SKToastMsg.showToast({title: entry ? kUpdatedSuccessfully : kUploadedSuccessfully, type: 'success'});
    return true;
  };

  return {fields, round, isSaving, answer, store};
}
