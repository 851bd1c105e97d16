/*
 * Shows a day of a form as a button that opens a date picker. The chosen day belongs to the
 * parent: it leaves through onChange and comes back as day, while only the open state is kept
 * here. The picker is mounted just while it is open, so each opening starts a new one.
 */
import {useState} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKDatePicker} from '@/ui/dates/SKDatePicker';

type DateFieldProps = {
  title: string;
  placeholder: string;
  /** "YYYY-MM-DD" */
  day: string | undefined;
  onChange: (day: string) => void;
};

/** A day of a form. */
export function DateField({title, placeholder, day, onChange}: DateFieldProps) {
  const [isOpen, setOpen] = useState(false);
  // An empty string counts as no day, so the placeholder shows in the lighter grey.
  const look = TextColor(day ? SKColors.grey700 : SKColors.grey300);
  return (
    <View>
      <SKTextLabel text={title} fontType="medium" fontSize={SKFontSize.size14} style={CommonStyles.marginBottom8} />
      <SKButton
        type="secondary"
        icon={SKIconType.calendar}
        text={day || placeholder}
        txtStyle={look}
        iconStyle={look}
        accessibilityLabel={`${title}: ${day || placeholder}`}
        onPress={() => setOpen(true)}
      />
      {isOpen && (
        <SKDatePicker
          kind="date"
          onConfirm={(_date, chosen) => {
            // Closes the picker before the parent hears of the day; cancelling closes it without
            // calling onChange.
            setOpen(false);
            onChange(chosen);
          }}
          onCancel={() => setOpen(false)}
        />
      )}
    </View>
  );
}
