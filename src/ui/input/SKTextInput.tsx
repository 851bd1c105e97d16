/*
 * Draws a form field with title, frame, counter and error, and keeps its own text, so a parent
 * needn't store each letter. Typing and clearing run through one function that stores the text,
 * tests it and tells the parent. A parent with a reference can read or replace the text and have
 * it tested, for instance before sending a form. A dropdown shares the look, but a button laid
 * over the row takes its touches and calls onFocus. The text lives both in state, for drawing, and
 * in a ref, for reading at once.
 */
import {type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, colorWithOpacity, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {hideKeyboard, onKeyboard} from '@/platform/keyboard';
import {textAlignment} from '@/platform/textAlign';
import {focusMark, textFieldStyle} from '@/platform/textField';
import {SKTextInputStyles} from './SKTextInputStyles';

/** What a parent that holds a reference can ask of the field. */
export type SKTextInputRef = {
  /** Reads the text, after putting in the one given. */
  ext_value: (text?: string) => string;
  /**
   * Acts like typing an empty text: it calls onChangeText, takes the error away and does nothing
   * when the field isn't editable.
   */
  ext_clear: () => void;
  ext_focus: () => void;
  /** Shows or hides the error; without a flag it tests the text, also an empty one. */
  ext_updateStatus: (showError?: boolean) => void;
};

export type SKTextInputProps = Omit<TextInputProps, 'style' | 'onFocus' | 'onBlur' | 'value'> & {
  title?: string;
  /** A "dropdown" can't be typed into: a touch calls `onFocus`, which opens a picker. */
  type?: 'input' | 'dropdown';
  /** Shown in place of what the field holds. */
  value?: string;
  /**
   * Only a plain false marks the text as wrong; undefined counts as valid.
   */
  isValid?: (text: string) => boolean | undefined;
  error?: string;
  /**
   * Greys the field and stops typing, but a dropdown still opens its picker and the reference can
   * still clear the text. Use `editable` to block those as well.
   */
  disabled?: boolean;
  border?: boolean;
  backgroundColor?: SKColors;
  leftAccessory?: ReactNode;
  rightAccessory?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onFocus?: () => void;
  /**
   * Gets the text that the field holds, not `value`, and whether the error was showing at the last
   * render.
   */
  onBlur?: (text: string, showError: boolean) => void;
  ref?: Ref<SKTextInputRef>;
};

/** What the keyboard does with the words that are typed. */
export type SKTextInputTyping = Pick<
  TextInputProps,
  'autoComplete' | 'autoCorrect' | 'spellCheck' | 'importantForAutofill'
>;

/**
 * What is left in `field` is spread before the props that this component depends on. A parent can
 * thus change returnKeyType or autoCapitalize, but can't displace the reference, the value, the
 * limit or the handlers.
 */
export function SKTextInput({
  title = '',
  accessibilityLabel,
  type = 'input',
  defaultValue = '',
  value,
  placeholder,
  placeholderTextColor,
  isValid,
  error,
  maxLength,
  multiline = false,
  editable = true,
  disabled = false,
  border = true,
  backgroundColor = SKColors.white,
  leftAccessory,
  rightAccessory,
  containerStyle,
  textStyle,
  style,
  onChangeText,
  onFocus,
  onBlur,
  ref,
  ...field
}: SKTextInputProps) {
  // The default counts only at the first render; a later change of it doesn't alter the text.
  // Parents put in a new one through ext_value.
  const [text, setText] = useState(defaultValue);
  const [showError, setShowError] = useState(false);
  const [isFocused, setFocused] = useState(false);
  // Holds the same text as the state, but is up to date at once. A parent that calls ext_value
  // right after a change reads the new text without waiting for a render.
  const held = useRef(defaultValue);
  const input = useRef<TextInput>(null);
  const isDropdown = type !== 'input';
  const spokenTitle = accessibilityLabel ?? Common.parseCurrentLanguageContent(title);

  // Replaces the text without testing it or telling the parent, so an error already on show stays
  // until the next test.
  const hold = (newText: string) => {
    held.current = newText;
    setText(newText);
  };
  const change = (newText: string) => {
    if (!editable) return;
    hold(newText);
    // An empty text is never flagged here, so a field isn't marked wrong while someone deletes it
    // to start again. With a test for "@", "ana" shows the error and "" hides it.
    setShowError(newText !== '' && isValid?.(newText) === false);
    onChangeText?.(newText);
  };
  const openPicker = () => {
    if (!editable) return;
    onFocus?.();
    // The keyboard may still be up for another field, and would cover the picker.
    hideKeyboard();
  };

  useImperativeHandle(ref, () => ({
    ext_value: newText => {
      // An empty text counts as none given and only reads; ext_clear is the way to empty the
      // field.
      if (newText) hold(newText);
      return held.current;
    },
    ext_clear: () => change(''),
    ext_focus: () => input.current?.focus(),
    // The comparison binds before the `??`: true or false is taken as it is, and only a missing
    // flag leads to the test. Without an isValid the result is false and the error hides.
    ext_updateStatus: flag => setShowError(flag ?? isValid?.(held.current) === false),
  }));

  // The back key hides the keyboard and leaves the caret, which would bring it up again with the next touch.
  useEffect(() => (isFocused ? onKeyboard('didHide', () => input.current?.blur()) : undefined), [isFocused]);

  // An error outranks the theme, so the red frame shows in dark mode too.
  const frameColor = showError ? SKColors.red100 : EVENT_CONSTANTS.isDarkMode ? SKColors.grey100 : SKColors.grey50;
  return (
    <View style={style}>
      {title !== '' && (
        <SKTextLabel
          text={title}
          shouldParse
          fontType="medium"
          fontSize={SKFontSize.size14}
          style={SKTextInputStyles.txtTitle}
        />
      )}
      <View
        style={[
          SKTextInputStyles.vwInput,
          border && [SKTextInputStyles.vwBorder, BorderColor(frameColor)],
          BackgroundColor(disabled ? SKColors.grey50 : backgroundColor),
          isFocused && border && focusMark(colorWithOpacity(showError ? SKColors.red100 : SKColors.theme)),
          containerStyle,
        ]}
      >
        {leftAccessory}
        <TextInput
          allowFontScaling={false}
          autoCapitalize="none"
          returnKeyType="next"
          underlineColorAndroid="transparent"
          accessibilityLabel={spokenTitle || placeholder}
          {...field}
          ref={input}
          value={value ?? text}
          placeholder={placeholder}
          placeholderTextColor={placeholderTextColor ?? colorWithOpacity(SKColors.grey300)}
          // A phone cuts off whatever lies beyond the limit, also of a text that was stored before.
          maxLength={maxLength && Math.max(maxLength, defaultValue.length)}
          multiline={multiline}
          editable={editable && !disabled && !isDropdown}
          // The touch area over the row speaks for a picker field.
          {...(isDropdown && {focusable: false, 'aria-hidden': true, pointerEvents: 'none'})}
          onChangeText={change}
          onFocus={() => {
            setFocused(true);
            // Coming back to a field that holds a wrong text shows the error straight away, as
            // with a stored default. An empty field stays unmarked.
            setShowError(held.current !== '' && isValid?.(held.current) === false);
            onFocus?.();
          }}
          onBlur={() => {
            setFocused(false);
            // The held text is read from the ref, so it includes the last letter even if no render
            // has followed yet.
            onBlur?.(held.current, showError);
          }}
          style={[
            textFieldStyle,
            SKTextInputStyles.txtInput,
            multiline && SKTextInputStyles.alignTop,
            {textAlign: textAlignment('left')},
            TextColor(),
            textStyle,
          ]}
        />
        {isDropdown ? (
          <>
            <SKIcon icon={SKIconType.chevronDown} size={SKFontSize.size10} color={SKColors.grey500} />
            <CustomButton
              accessibilityLabel={[spokenTitle, value ?? text].filter(Boolean).join(', ') || placeholder}
              onPress={openPicker}
              style={StyleSheet.absoluteFill}
            />
          </>
        ) : (
          rightAccessory
        )}
      </View>
      {maxLength !== undefined && (
        <SKTextLabel
          text={`${text.length}/${maxLength}`}
          fontSize={SKFontSize.size10}
          style={CommonStyles.alignSelfEnd}
        />
      )}
      {showError && !!error && (
        <SKTextLabel
          text={error}
          fontSize={SKFontSize.size14}
          color={SKColors.red100}
          accessibilityLiveRegion="polite"
          style={SKTextInputStyles.txtError}
        />
      )}
    </View>
  );
}
