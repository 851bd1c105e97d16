/*
 * Puts the general attendee row beside two optional parts, a details button and the points. The
 * flags passed to `AttendeeCell` let it show people who hide and open those who don't take part in
 * networking. The cell takes the width that is left, so the parts at the end keep their place.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {iconStringForText, SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {AttendeeCell} from './AttendeeCell';

type AttendeeListRowProps = {
  appuserid: number;
  /** 0 shows a tick. */
  points?: number;
  /**
   * Without it the row has no details button. It gets the id alone, so one function can serve all
   * rows.
   */
  onInfoPress?: (appuserid: number) => void;
};

/** One user of the sheet, listed whether they hide or not. */
export const AttendeeListRow = memo(function AttendeeListRow({appuserid, points, onInfoPress}: AttendeeListRowProps) {
  // 30 points read "30 pts" where the trimmed unit is "pts". At 0 or below the text is the glyph
  // of the tick instead, which needs the icon font to be drawn. Undefined points leave the label
  // out altogether.
  const {kGamePoints, kDetailsText} = LanguageText.dynamic;
  return (
    <View style={CommonStyles.row}>
      <AttendeeCell appuserid={appuserid} overrideNetworking ignoreInvisible style={styles.person} />
      {onInfoPress && (
        <SKButton
          type="text"
          icon={SKIconType.info}
          iconSize={SKFontSize.size20}
          accessibilityLabel={kDetailsText}
          onPress={() => onInfoPress(appuserid)}
          style={CommonStyles.paddingHorizontal12}
        />
      )}
      {points !== undefined && (
        <SKTextLabel
          text={points > 0 ? `${points} ${kGamePoints.trim()}` : iconStringForText(SKIconType.tickCircle)}
          fontFamily={points > 0 ? undefined : 'icon'}
          fontType="bold"
          fontSize={SKFontSize.size14}
          color={SKColors.theme}
          textAlign="right"
          style={styles.points}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  // The sheet has room for rows of 90.
  person: {flex: 1, paddingVertical: 6},
  // Wide enough for most, so that the buttons beside them stand in one line.
  points: {marginHorizontal: SKMargin.m12, minWidth: 44},
});
