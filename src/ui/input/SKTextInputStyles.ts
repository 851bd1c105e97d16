import {StyleSheet} from 'react-native';

import {fontFamilyWithType} from '@/core/theme/fonts';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';

/** The frame and the text of every field to type into. */
export const SKTextInputStyles = StyleSheet.create({
  vwInput: {flexDirection: 'row', alignItems: 'center', flexGrow: 0, padding: SKMargin.m12, minHeight: 48},
  vwBorder: {borderWidth: 1, borderRadius: 8},
  txtInput: {
    flex: 1,
    // A long hint must not widen the field.
    minWidth: 0,
    padding: 0,
    fontFamily: fontFamilyWithType('default', 'medium'),
    fontSize: SKFontSize.size16,
    lineHeight: SKFontSize.size16 * 1.4,
  },
  alignTop: {textAlignVertical: 'top', height: '100%', paddingTop: 0, paddingBottom: 0},
  txtError: {marginTop: SKMargin.m8},
  txtTitle: {marginBottom: SKMargin.m8},
});
