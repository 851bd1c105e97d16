/*
 * Shows the score options of a lead as radio buttons in their colours. It keeps no selection: the
 * chosen value comes in by selected, and a press goes out by onSelect. The new choice therefore
 * shows once the parent passes it back.
 */
import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {scoreColor} from '../leadAnswers';
import {legibleColor} from '../legibleColor';

type LeadScoreProps = {
  field: FormFieldRecord;
  /**
   * Compared strictly with the option's value, so a number 2 would not select an option whose
   * value is the text "2".
   */
  selected: unknown;
  /** Without it the score is locked. */
  onSelect?: (value: string) => void;
};

/** From here on the options take several lines. */
const MOST_IN_A_LINE = 4;

/** How promising a lead is. Each score has its colour, here and in the lists. */
export function LeadScore({field: {options}, selected, onSelect}: LeadScoreProps) {
  // The colour belongs to an option's place and not to its value, so a different order of options
  // changes the colours. The theme is needed to keep the coloured text legible.
  const {isDarkMode} = useContext(ThemeContext);
  return (
    <View
      accessibilityRole="radiogroup"
      style={[CommonStyles.flexRow, styles.row, (options?.length ?? 0) > MOST_IN_A_LINE && styles.wrapped]}
    >
      {options?.map(({text, value}, place) => (
        <AppCheckbox
          key={value}
          isRadioButton
          text={text ?? ''}
          fontSize={SKFontSize.size12}
          textStyle={{color: legibleColor(scoreColor(place), isDarkMode)}}
          selected={selected === value}
          onPress={onSelect && (() => onSelect(value))}
          style={styles.option}
        />
      ))}
    </View>
  );
}

/**
 * Up to four options share one line and shrink below 100 if they must; a fifth lets the row wrap.
 */
const styles = StyleSheet.create({
  row: {justifyContent: 'center', marginTop: SKMargin.m8},
  wrapped: {flexWrap: 'wrap'},
  option: {width: 100, flexShrink: 1, alignItems: 'center'},
});
