import {type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState} from 'react';
import {type StyleProp, TextInput, type TextInputProps, type TextStyle, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {colorWithOpacity, SKColors, TextColor} from '@/core/theme/SKColors';
import {textAlignment} from '@/platform/textAlign';
import {textFieldStyle} from '@/platform/textField';
import {SKTextInputStyles} from '@/ui/input/SKTextInputStyles';
import {findToken, type Mention, type Token, toStoredText, toTypedText} from '../mentionText';

export type SKFormattedTextInputRef = {
  /** The text in its stored form. */
  ext_value: () => string;
  ext_clear: () => void;
  ext_focus: () => void;
  /** Puts somebody's name, or a hashtag without its "#", in place of what was typed for it. */
  ext_addMention: (name: string, id: number) => void;
  ext_addHashtag: (tag: string) => void;
};

type SKFormattedTextInputProps = Omit<TextInputProps, 'style' | 'value' | 'onChangeText'> & {
  /** In its stored form. */
  defaultValue?: string;
  /** The people whom that text mentions. */
  mentions?: Mention[];
  /** Gets the text in its stored form. */
  onChangeText?: (text: string) => void;
  /** Gets what is typed behind "@" or "#", and nothing when the caret stands elsewhere. */
  toggleMention?: (query?: string) => void;
  toggleHashtag?: (query?: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
  ref?: Ref<SKFormattedTextInputRef>;
};

/** A field for posts and comments: mentions show as names, and what is typed behind "@" and "#" can be completed. */
export function SKFormattedTextInput({
  defaultValue = '',
  mentions = [],
  toggleMention,
  toggleHashtag,
  onChangeText,
  onSelectionChange,
  multiline,
  containerStyle,
  style,
  ref,
  ...field
}: SKFormattedTextInputProps) {
  const input = useRef<TextInput>(null);
  const known = useRef(mentions);
  const token = useRef<Token>({start: 0, end: 0, query: ''});
  const [text, setText] = useState(() => toTypedText(defaultValue, mentions));
  const [selected, setSelected] = useState({start: 0, end: 0});
  // Set for one drawing, to bring the caret behind what was put in.
  const [caret, setCaret] = useState<number>();
  useEffect(() => setCaret(undefined), [caret]);

  /** Tells the owner what is being typed behind the sign, and whether that is anything. */
  const report = (sign: '@' | '#', toggle: ((query?: string) => void) | undefined) => {
    const found = toggle && findToken(text, selected.start, sign);
    if (found) token.current = found;
    toggle?.(found?.query);
    return !!found;
  };
  const reportTyped = useEffectEvent(() => {
    if (selected.start === selected.end && !report('@', toggleMention)) report('#', toggleHashtag);
  });
  // Systems differ in whether they tell of the text or of the caret first.
  useEffect(() => reportTyped(), [text, selected.start, selected.end]);

  const change = (changed: string) => {
    setText(changed);
    onChangeText?.(toStoredText(changed, known.current));
  };
  const putIn = (word: string) => {
    const {start, end} = token.current;
    const behind = start + word.length + 1;
    change(`${text.slice(0, start)}${word} ${text.slice(end)}`);
    setSelected({start: behind, end: behind});
    setCaret(behind);
    // A browser takes the focus away with the touch of a suggestion.
    input.current?.focus();
  };
  useImperativeHandle(ref, () => ({
    ext_value: () => toStoredText(text, known.current),
    ext_clear: () => {
      known.current = [];
      change('');
    },
    ext_focus: () => input.current?.focus(),
    ext_addMention: (name, id) => {
      if (!known.current.some(mention => mention.id === id)) known.current = [...known.current, {id, name}];
      putIn(`@${name}`);
    },
    ext_addHashtag: tag => putIn(`#${tag}`),
  }));

  return (
    <View style={[CommonStyles.alignCenter, SKTextInputStyles.vwInput, containerStyle]}>
      <TextInput
        allowFontScaling={false}
        underlineColorAndroid="transparent"
        accessibilityLabel={field.placeholder}
        {...field}
        placeholderTextColor={field.placeholderTextColor ?? colorWithOpacity(SKColors.grey300)}
        ref={input}
        multiline={multiline}
        value={text}
        selection={caret === undefined ? undefined : {start: caret, end: caret}}
        onChangeText={change}
        onSelectionChange={event => {
          setSelected(event.nativeEvent.selection);
          onSelectionChange?.(event);
        }}
        style={[
          textFieldStyle,
          multiline && SKTextInputStyles.alignTop,
          TextColor(),
          {textAlign: textAlignment('left')},
          SKTextInputStyles.txtInput,
          CommonStyles.maxHeightForInput,
          style,
        ]}
      />
    </View>
  );
}
