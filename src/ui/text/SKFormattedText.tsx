import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {attributedText, type SKFormattedTextProps} from './attributedText';

/** A text that users wrote, such as a message or a post. */
export function SKFormattedText({text, highlightColor, onPress, ...label}: SKFormattedTextProps) {
  return (
    <SKTextLabel
      // Android scrolls a text that is selectable and cut.
      selectable={!label.numberOfLines}
      accessibilityRole="text"
      {...label}
      text={attributedText(text, {fontSize: label.fontSize, highlightColor, onPress})}
      onPress={onPress && (() => onPress())}
    />
  );
}
