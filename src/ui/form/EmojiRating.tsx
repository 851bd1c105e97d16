/*
 * Offers five emojis as a rating by turning each into a mark for RatingRow, which draws them and
 * reports the tap.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {RatingRow} from './RatingRow';

/**
 * The emoji itself is the stored answer, so changing one here leaves earlier answers with it
 * unmarked.
 */
const emojis = ['😖', '😒', '😐', '🙂', '😍'];

type EmojiRatingProps = {
  selected?: string;
  onSelect: (emoji: string) => void;
  style?: StyleProp<ViewStyle>;
};

export function EmojiRating({selected, ...row}: EmojiRatingProps) {
  const marks = emojis.map(value => {
    const isChosen = value === selected;
    const ground = isChosen ? SKColors.theme : SKColors.grey50;
    return {value, isChosen, ground, look: <SKTextLabel text={value} fontSize={SKFontSize.size40} />};
  });
  return <RatingRow marks={marks} {...row} />;
}
