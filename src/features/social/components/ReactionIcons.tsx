/*
 * Turns a list of likes into a row of overlapping icons with a number, all within one button that
 * opens the list of likes. The icons come from the likes themselves, while the number prefers the
 * total handed in and falls back to the length of the list.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type LikeRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {PLAIN_LIKE} from '../react';
import {showLikeList} from '../showLikeList';

type ReactionIconsProps = {
  likes: LikeRecord[];
  /** As the back end counts them. */
  total?: number | null;
  color?: SKColors;
};

/** The reactions on a post or comment, laid over each other, and how many there are. A touch tells whose they are. */
export function ReactionIcons({likes, total, color = SKColors.grey500}: ReactionIconsProps) {
  // The column can be empty.
  const count = total || likes.length;
  const icons = Common.getLikeIcons(likes);
  // Without icons nothing is drawn, even when total is above zero.
  if (!icons.length) return null;
  // The row of icons is 15 wide for the first and 8 more for each further one, so three icons take
  // 31.
  return (
    <CustomButton
      accessibilityLabel={`${LanguageText.dynamic.kReaction}: ${count}`}
      hitSlop={SKMargin.m8}
      onPress={() => showLikeList({data: likes})}
      style={[CommonStyles.row, CommonStyles.adjacentGap]}
    >
      <View style={[CommonStyles.row, {width: 15 + (icons.length - 1) * 8}]}>
        {icons.map((icon, place) => {
          // The first icon keeps its place; each later one is pulled back over the one before it.
          const shift = {marginStart: place ? OVERLAP : 0};
          return icon === PLAIN_LIKE ? (
            <SKIcon
              key={icon}
              icon={SKIconType.heartFill}
              size={SKFontSize.size14}
              color={SKColors.theme}
              style={shift}
            />
          ) : (
            <SKTextLabel key={icon} text={icon} fontSize={SKFontSize.size10} style={shift} />
          );
        })}
      </View>
      <SKTextLabel text={count} fontType="medium" fontSize={SKFontSize.size14} color={color} style={styles.count} />
    </CustomButton>
  );
}

/**
 * Used as marginStart, so the icons also overlap properly when the layout runs from right to left.
 */
const OVERLAP = -5;

const styles = StyleSheet.create({count: {marginStart: SKMargin.m4}});
