/*
 * Keeps the typed text in state, hands it on without its outer spaces when it is submitted, and
 * empties the field for the next code.
 */
import {useState} from 'react';
import {type StyleProp, StyleSheet, TextInput, View, type ViewStyle} from 'react-native';

/** Takes the place of the camera where there is none: a code is typed and sent with Enter. */
export function TypedCode({style, onCode}: {style?: StyleProp<ViewStyle>; onCode: (code: string) => void}) {
  const [code, setCode] = useState('');
  const send = () => {
    // Spaces alone call nothing but are still cleared away; " 42 " is handed on as "42".
    if (code.trim()) onCode(code.trim());
    setCode('');
  };
  // The submit behavior asks for the focus to stay, so that several codes can be typed in a row.
  return (
    <View style={[styles.frame, style]}>
      <TextInput
        value={code}
        onChangeText={setCode}
        onSubmitEditing={send}
        submitBehavior="submit"
        placeholder="No camera: type a code"
        placeholderTextColor="#bbb"
        accessibilityLabel="Code"
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#222'},
  field: {
    width: '70%',
    maxWidth: 320,
    padding: 12,
    borderWidth: 1,
    borderColor: '#888',
    borderRadius: 12,
    fontFamily: 'DMSans-Medium',
    fontSize: 16,
    textAlign: 'center',
    color: '#fff',
  },
});
