/*
 * Draws a category's title on a coloured ribbon with a notch in its end. The notch is no real hole
 * but a turned square in the colour of the surface below, so parentBGcolor has to match that
 * surface or the square becomes visible.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {type SponsorCategoryRecord} from '@/core/records/companyRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, type SKColors} from '@/core/theme/SKColors';
import {textOn} from '@/core/theme/textOn';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type SponsorTagProps = {
  category_details: Partial<SponsorCategoryRecord>;
  /** Of the surface under the tag; white without one. */
  parentBGcolor?: SKColors;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
};

/** A ribbon in the colours that the organiser gave the category. */
export function SponsorTag({category_details, parentBGcolor, numberOfLines, style}: SponsorTagProps) {
  const {membershiptitle, bgcolor, textcolor} = category_details;
  return (
    <View
      style={[
        CommonStyles.alignSelfStart,
        CommonStyles.hideOverflow,
        CommonStyles.borderRadiusSmall,
        styles.ribbon,
        {backgroundColor: bgcolor},
        style,
      ]}
    >
      <SKTextLabel
        text={membershiptitle}
        shouldParse
        fontSize={SKFontSize.size12}
        numberOfLines={numberOfLines}
        style={textOn(bgcolor, textcolor)}
      />
      <View style={[styles.notch, BackgroundColor(parentBGcolor)]} />
    </View>
  );
}

/**
 * The side of the square before it is turned. Its centre lies 2 beyond the ribbon's end and half
 * its diagonal is about 12, so the tip reaches about 10 into the ribbon. The ribbon hides what
 * sticks out, and its wider end padding keeps the title away from the tip.
 */
const NOTCH = 17;

const styles = StyleSheet.create({
  ribbon: {maxWidth: '100%', paddingHorizontal: SKMargin.m12, paddingEnd: SKMargin.m20, paddingVertical: 2},
  // Its corner cuts into the ribbon's end.
  notch: {
    position: 'absolute',
    end: -NOTCH / 2 - 2,
    top: '50%',
    width: NOTCH,
    height: NOTCH,
    marginTop: -NOTCH / 2,
    transform: [{rotate: '45deg'}],
  },
});
