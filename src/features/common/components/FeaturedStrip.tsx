import {type ReactElement} from 'react';
import {StyleSheet, View} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';
import {CardStrip} from './CardStrip';
import {StripHeading} from './StripHeading';
import {StripPicture} from './StripPicture';

type FeaturedStripProps = {
  ids: readonly number[];
  /** Of the list below. */
  title: string;
  /** The host chose them. */
  isfeatured: boolean;
  /** It isn't known yet whom it will show. */
  isAwaited?: boolean;
  renderCard: (id: number) => ReactElement;
  /** In line with the rows below. */
  margin?: number;
};

/** Those whom the host or the back end puts first, above a list. */
export function FeaturedStrip({
  ids,
  title,
  isfeatured,
  isAwaited,
  renderCard,
  margin = SKMargin.m12,
}: FeaturedStripProps) {
  return (
    <View style={styles.strip}>
      <StripPicture />
      <StripHeading title={title} isfeatured={isfeatured} style={{marginHorizontal: margin}} />
      <CardStrip ids={ids} isAwaited={isAwaited} margin={margin} renderCard={renderCard} />
    </View>
  );
}

const styles = StyleSheet.create({strip: {paddingTop: SKMargin.m16, paddingBottom: SKMargin.m12}});
