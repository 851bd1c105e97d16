/*
 * Shows a category as a filled one-line tag, or nothing when it is null, undefined or empty, so
 * callers need no check of their own.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {SKFontSize} from '@/core/theme/sizes';
import {TagItem} from '@/ui/pickers/TagItem';

/** What kind of speaker somebody is. */
export function SpeakerTag({category, style}: {category: string | null | undefined; style?: StyleProp<ViewStyle>}) {
  if (!category) return null;
  return (
    <TagItem
      item={{interestid: 0, interest: category}}
      type="fill"
      fontSize={SKFontSize.size10}
      numberOfLines={1}
      style={style}
    />
  );
}
