/*
 * Shows a title and a text, either of which may be missing, and renders nothing, not even the
 * padding, when both are. The text goes to SKFormattedText if it can hold mentions and hashtags
 * and to SKTextViewMore otherwise, both with the same look.
 */
import {type StyleProp, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {type Hashtag} from '@/ui/text/attributedText';
import {SKFormattedText} from '@/ui/text/SKFormattedText';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';

type PostDescTextProps = {
  title?: string | null;
  desc?: string | null;
  /** The text can hold mentions and hashtags. */
  parseMentions?: boolean;
  /** Shows the first lines, as collapsed cards do. */
  limitDesc?: boolean;
  /**
   * Receives the hashtag reported by SKFormattedText, so it is reached only with parseMentions.
   */
  onCustomActions?: (hashtag: Hashtag) => void;
  style?: StyleProp<ViewStyle>;
};

const LINES = 5;

/** The title and the text of a post or comment. */
export function PostDescText({
  title,
  desc,
  parseMentions = false,
  limitDesc = false,
  onCustomActions,
  style,
}: PostDescTextProps) {
  const hasTitle = Common.isHavingContent(title);
  const hasText = Common.isHavingContent(desc);
  if (!hasTitle && !hasText) return null;
  // The style is false without a title, which React Native ignores, so a text alone gets no gap
  // above it. A numberOfLines of 0 is React Native's way to say no limit.
  const look = {
    fontSize: SKFontSize.size14,
    color: SKColors.grey600,
    numberOfLines: limitDesc ? LINES : 0,
    style: hasTitle && CommonStyles.marginTop8,
  };
  return (
    <View style={[CommonStyles.paddingHorizontal16, style]}>
      {hasTitle && <SKTextDetector text={title} fontType="medium" dataDetectorType="all" />}
      {hasText && parseMentions && (
        <SKFormattedText {...look} text={desc} onHashtag={hashtag => onCustomActions?.(hashtag)} />
      )}
      {hasText && !parseMentions && (
        <SKTextViewMore {...look} text={desc} dataDetectorType="all" allowToggle disabled={limitDesc} />
      )}
    </View>
  );
}
