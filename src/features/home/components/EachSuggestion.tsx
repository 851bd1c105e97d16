/*
 * Draws one suggested question as a card that can be pressed, with a question mark icon and the
 * text in at most two lines.
 */
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/**
 * The handler gets the text back, so a list can give the same function to each of its suggestions.
 */
type EachSuggestionProps = {text: string; style?: StyleProp<ViewStyle>; onPress: (text: string) => void};

/** A question with which one can begin. */
export function EachSuggestion({text, style, onPress}: EachSuggestionProps) {
  // The caller's style comes last in the array and so wins over the card's own padding, corners
  // and background.
  return (
    <CustomButton onPress={() => onPress(text)} style={[styles.card, BackgroundColor(), style]}>
      <SKIcon icon={SKIconType.questionCircle} size={SKFontSize.size20} color={SKColors.theme} />
      <SKTextLabel text={text} fontSize={SKFontSize.size14} numberOfLines={2} />
    </CustomButton>
  );
}

const styles = StyleSheet.create({card: {gap: SKMargin.m8, padding: SKMargin.m12, borderRadius: 12}});
