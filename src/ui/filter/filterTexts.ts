/*
 * Finds the words for filter groups and options: a text key is looked up in the app's language,
 * anything else comes from the record.
 */
import {Common} from '@/core/common/Common';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {type FilterGroupRecord, type FilterOptionRecord} from '@/core/records/deviceRecords';

/** The beginning of a group that the app itself makes. */
export const ownGroup = (key: TextKey) => ({key, title: LanguageText.dynamic[key]});

export const groupText = ({key, title}: Pick<FilterGroupRecord, 'key' | 'title'>) =>
  key ? LanguageText.dynamic[key] : Common.parseCurrentLanguageContent(title);

/**
 * Without a text key the raw value itself is shown.
 */
export const optionText = ({text, value}: FilterOptionRecord) => (text ? LanguageText.dynamic[text] : value);
