/*
 * Shows a rating as five stars, filled up to the selected count, and leaves layout and taps to
 * RatingRow.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {SKFontSize} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {RatingRow} from './RatingRow';

type StarRatingProps = {
  /** How many stars. */
  selected?: string | number;
  onSelect: (count: string) => void;
  style?: StyleProp<ViewStyle>;
};

export function StarRating({selected, ...row}: StarRatingProps) {
  // "3" and 3 both colour stars one to three, yet only the third is marked as chosen, as a radio
  // group has one choice. A missing or unreadable value gives 0 and no green star.
  const count = Number(selected) || 0;
  const marks = [1, 2, 3, 4, 5].map(star => ({
    value: `${star}`,
    isChosen: star === count,
    look: (
      <SKIcon
        icon={SKIconType.starFill}
        size={SKFontSize.size40}
        color={star <= count ? SKColors.green200 : SKColors.grey50}
        // The pale stars would hardly stand out from a white page.
        style={star > count && {textShadowColor: colorWithOpacity(SKColors.grey300), textShadowRadius: 2}}
      />
    ),
  }));
  return <RatingRow marks={marks} {...row} />;
}
