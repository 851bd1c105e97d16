import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

type StripHeadingProps = {
  /** Of the list below the strip. */
  title: string;
  /** The host chose what the strip shows. Else it is the back end's choice for the user. */
  isfeatured: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Names the strip of cards above a list. */
export function StripHeading({title, isfeatured, style}: StripHeadingProps) {
  const {kRecommended, kSpotlighted, kBasedOnYourInterest} = LanguageText.dynamic;
  const name = Common.parseCurrentLanguageContent(title);
  return (
    <View style={[styles.heading, style]}>
      <SKTextLabel
        text={isfeatured ? phrase('kFeaturedList', {NAME: name}) : `${kRecommended} ${name}`}
        fontType="medium"
        accessibilityRole="header"
      />
      <SKTextLabel
        text={isfeatured ? kSpotlighted : kBasedOnYourInterest}
        fontSize={SKFontSize.size12}
        color={SKColors.grey400}
      />
    </View>
  );
}

const styles = StyleSheet.create({heading: {gap: 2, marginBottom: SKMargin.m12}});
