/*
 * Supplies the fields from which forms for posts are built: a line of text, a larger box with a
 * limit, and a switch between two options. They hold no value themselves and report changes
 * through callbacks to the form that owns the post.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKTextInput, type SKTextInputProps} from '@/ui/input/SKTextInput';
import {SKTextInputStyles} from '@/ui/input/SKTextInputStyles';
import {SKSegmentView} from '@/ui/tabs/SKSegmentView';

/**
 * Limit for the details box; the single line has none here.
 */
const MOST_LETTERS = 250;

type ComposerTextProps = Pick<SKTextInputProps, 'title' | 'placeholder' | 'onChangeText'> & {text?: string | null};

/** A line of a community's post that is being written. */
export function ComposerText({text, ...field}: ComposerTextProps) {
  // The text is a starting value, with null and undefined shown as an empty field. What is typed
  // later goes out through onChangeText.
  return <SKTextInput {...field} autoCapitalize="sentences" defaultValue={text ?? ''} />;
}

/** What a meet-up or a job is about. */
export function ComposerDetails({text, ...field}: ComposerTextProps) {
  return (
    <SKTextInput
      {...field}
      multiline
      autoCapitalize="sentences"
      maxLength={MOST_LETTERS}
      defaultValue={text ?? ''}
      containerStyle={styles.details}
    />
  );
}

type ComposerChoiceProps = {
  title: string;
  items: [string, string];
  /** The second of the two is chosen. */
  isSecond: boolean;
  onChange: (isSecond: boolean) => void;
  /**
   * A style given here replaces the width of 220 and is not added to it.
   */
  style?: StyleProp<ViewStyle>;
};

/** One of two kinds of post. */
export function ComposerChoice({title, items, isSecond, onChange, style = styles.choice}: ComposerChoiceProps) {
  // The switch counts by index and the form by a boolean: true selects index 1, and a press on
  // index 0 reports false.
  return (
    <View>
      <SKTextLabel text={title} fontType="medium" fontSize={SKFontSize.size14} style={SKTextInputStyles.txtTitle} />
      <SKSegmentView
        label={title}
        items={items}
        selected={isSecond ? 1 : 0}
        onChange={index => onChange(index === 1)}
        style={style}
      />
    </View>
  );
}

const styles = StyleSheet.create({details: {height: 150}, choice: {width: 220}});
