/*
 * Draws a field's label, a red star when it is required, its description if there is one, and a
 * gap below. The key "section" turns the label into a larger, bold heading that screen readers
 * announce as a header.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/**
 * The gap is an empty view after the texts, so without a style it takes no height.
 */
type SectionLabelProps = {
  item: FormFieldRecord;
  /** Of the gap below the texts. */
  style?: StyleProp<ViewStyle>;
};

/** What stands above a form's input, or opens a step of the form. */
export function SectionLabel({item: {key, label, description, required}, style}: SectionLabelProps) {
  const isHeading = key === 'section';
  return (
    <>
      <SKTextLabel
        text={label}
        shouldParse
        fontType={isHeading ? 'bold' : 'medium'}
        fontSize={isHeading ? SKFontSize.size20 : SKFontSize.size14}
        accessibilityRole={isHeading ? 'header' : undefined}
      >
        {required ? <SKTextLabel text=" *" fontFamily="inherit" color={SKColors.red300} /> : null}
      </SKTextLabel>
      {description ? (
        <SKTextLabel text={description} shouldParse fontSize={SKFontSize.size14} color={SKColors.grey500} />
      ) : null}
      <View style={style} />
    </>
  );
}
