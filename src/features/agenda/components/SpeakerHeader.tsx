/*
 * Lays out the white text block that names a speaker. The tag and the name always have their place
 * at the top, while position, company and country each appear only when the record fills them, so
 * a sparse record leaves no empty boxes or gaps.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {headline, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {speakerStyles} from './speakerStyles';
import {SpeakerTag} from './SpeakerTag';

/**
 * White whatever the appearance, because the photo behind the text is dark in both.
 */
const color = SKColors.whiteNoChange;

/** Who a speaker is, over the photo. */
export function SpeakerHeader({item}: {item: SpeakerRecord}) {
  // An empty string counts as missing in the checks below, just like null.
  const {categorytitle, position, company, country} = item;
  return (
    <View style={[CommonStyles.alignStart, styles.block]}>
      <SpeakerTag category={categorytitle} />
      <SKTextLabel
        text={fullNameOf(item)}
        fontType="bold"
        fontSize={SKFontSize.size20}
        color={color}
        accessibilityRole="header"
        style={headline(SKFontSize.size20)}
      />
      {position ? (
        <View style={speakerStyles.designation}>
          <SKTextLabel text={position} shouldParse fontSize={SKFontSize.size12} color={color} />
        </View>
      ) : null}
      {company ? <SKTextLabel text={company} shouldParse numberOfLines={3} color={color} /> : null}
      {country ? (
        <SKTextLabel
          text={`${LanguageText.dynamic.kCountryText}: ${country}`}
          fontSize={SKFontSize.size12}
          color={color}
        />
      ) : null}
    </View>
  );
}

/**
 * The gap separates only children that are rendered, so a skipped line adds no space.
 */
const styles = StyleSheet.create({block: {gap: SKMargin.m8, paddingBottom: SKMargin.m16}});
