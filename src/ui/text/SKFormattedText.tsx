import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {attributedText, type Hashtag, type SKFormattedTextProps} from './attributedText';

/** A text that users wrote, such as a message or a post. */
export function SKFormattedText({
  text,
  highlightColor,
  mentionColor,
  onPress,
  onHashtag,
  ...label
}: SKFormattedTextProps & {
  /** Takes hashtags alone: a touch of plain text is then one of what lies around it. */
  onHashtag?: (hashtag: Hashtag) => void;
}) {
  const press = onHashtag ? (hashtag?: Hashtag) => hashtag && onHashtag(hashtag) : onPress;
  return (
    <SKTextLabel
      // Android scrolls a text that is selectable and cut.
      selectable={!label.numberOfLines}
      accessibilityRole="text"
      {...label}
      text={attributedText(text, {
        fontSize: label.fontSize,
        color: label.color,
        highlightColor,
        mentionColor,
        onPress: press,
      })}
      onPress={onPress && (() => onPress())}
    />
  );
}
