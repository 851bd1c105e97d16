/*
 * Shows a heading and a strip of speaker cards over a tinted background image. The parent decides
 * which speakers appear and in what order; only their ids pass through here, and each card gets
 * just its own id.
 */
import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {CardStrip} from '@/features/common/components/CardStrip';
import {StripHeading} from '@/features/common/components/StripHeading';
import {SpeakerStripCard} from './SpeakerStripCard';

/**
 * The ids serve as keys of the cards too, so none may occur twice.
 */
type FeaturedSpeakersProps = {ids: readonly number[]; title: string; isFeatured: boolean};

/** The speakers whom the host or the back end puts first, above the list. */
export function FeaturedSpeakers({ids, title, isFeatured}: FeaturedSpeakersProps) {
  // The value isn't used, but reading the context renders the strip again when the theme changes.
  // Without it the image could keep the old tint.
  useContext(ThemeContext);
  return (
    <View style={styles.strip}>
      <AppImage
        source={images.recommended}
        isAsset
        resizeMode="stretch"
        tintColor={colorWithOpacity(SKColors.theme)}
        style={[CommonStyles.absoluteTop, CommonStyles.imgRecommended]}
      />
      <StripHeading title={title} isFeatured={isFeatured} style={CommonStyles.marginHorizontal8} />
      <CardStrip ids={ids} margin={SKMargin.m8} renderCard={id => <SpeakerStripCard key={id} id={id} />} />
    </View>
  );
}

const styles = StyleSheet.create({strip: {paddingTop: SKMargin.m16, paddingBottom: SKMargin.m12}});
