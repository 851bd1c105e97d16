/*
 * Shows one date button, or two for a range, and opens a date dialog for the button that was
 * pressed. `asked` holds which of the two dates the dialog is for, and undefined keeps it closed.
 * A single day is reported as soon as it is confirmed; a range leads on from its first day to its
 * last and is reported only then.
 */
import {useEffect, useRef, useState} from 'react';
import {View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKDatePicker} from '@/ui/dates/SKDatePicker';

type DatePickerInputProps = {
  /** Outside a form a record with a `value` is enough. */
  item: Pick<FormFieldRecord, 'value' | 'pickertype' | 'setting' | 'isreadonly'>;
  /** "YYYY-MM-DD", or two of them joined by " - ". */
  onConfirm: (value: string) => void;
};

type Dates = [start: string, end: string];

const BETWEEN = ' - ';
/**
 * The separator has spaces around it, so the hyphens inside a date don't split it. "2027-03-01 -
 * 2027-03-31" gives both days, a single date leaves the end empty, and null leaves both empty.
 */
const splitDates = (text: unknown): Dates => {
  const [start = '', end = ''] = String(text ?? '').split(BETWEEN);
  return [start, end];
};

/** Midnight of that day on this device; a text in this form alone would be read as a time in Greenwich. */
const dayOf = (text: string) => (text && dayjs(text).isValid() ? dayjs(text).toDate() : undefined);

/** A day, or a first and a last one. It takes the value once: another field needs an input of its own. */
export function DatePickerInput({item, onConfirm}: DatePickerInputProps) {
  const {pickertype, setting, isreadonly} = item;
  const isRange = pickertype === 'range';
  const [dates, setDates] = useState(() => splitDates(item.value));
  const [asked, setAsked] = useState<0 | 1>();
  const following = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving within the pause before the second dialog must not set state afterwards.
  useEffect(() => () => clearTimeout(following.current), []);

  const [start, end] = dates;
  const [limit, lastOfBoth] = splitDates(setting?.value).map(dayOf);
  const isBetween = setting?.type === 'between';
  // One date in the setting is the upper limit for "before" and the lower one for "after";
  // "between" uses both.
  const latest = isBetween ? lastOfBoth : setting?.type === 'before' ? limit : undefined;
  const earliest = isBetween || setting?.type === 'after' ? limit : undefined;

  const confirm = (day: string) => {
    setAsked(undefined);
    if (asked === 1) {
      setDates([start, day]);
      onConfirm(start + BETWEEN + day);
      return;
    }
    setDates([day, end]);
    // The first dialog closes before the second one opens, with 300 ms between them.
    if (isRange) following.current = setTimeout(() => setAsked(1), 300);
    else onConfirm(day);
  };
  const cancel = () => {
    setAsked(undefined);
    // Dates in this form sort as text. If the new start is 2027-03-20 and the old end 2027-03-12,
    // cancelling shows the 20th twice instead of a reversed range.
    if (end && start > end) setDates([start, start]);
  };

  return (
    <View style={[CommonStyles.flexRow, {gap: SKMargin.m12}]}>
      {(isRange ? dates : [start]).map((date, place) => (
        <SKButton
          key={place}
          type="secondary"
          icon={SKIconType.calendar}
          text={date ? Common.toLocalDateTime(date, 'll', 0, null, true) : LanguageText.dynamic.kDateText}
          disabled={isreadonly}
          onPress={() => setAsked(place === 1 && start ? 1 : 0)}
          style={[CommonStyles.flexOne, CommonStyles.paddingHorizontal8]}
        />
      ))}
      {asked !== undefined && (
        <SKDatePicker
          kind="date"
          date={dayOf(dates[asked])}
          minimumDate={asked === 1 ? dayOf(start) : earliest}
          maximumDate={latest}
          onConfirm={(_date, day) => confirm(day)}
          onCancel={cancel}
        />
      )}
    </View>
  );
}
