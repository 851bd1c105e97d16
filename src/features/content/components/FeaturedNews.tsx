import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {StripHeading} from '@/features/common/components/StripHeading';
import {CardStrip} from '@/features/exhibitors/components/CardStrip';
import {device} from '@/platform/device';
import {NewsItem} from './NewsItem';

type FeaturedNewsProps = {news: NewsRecord[]; title: string; onPress: (newsid: number) => void};

/** What the host puts forward, above the other news. */
export function FeaturedNews({news, title, onPress}: FeaturedNewsProps) {
  useContext(ThemeContext);
  const byId = new Map(news.map(item => [item.newsid, item]));
  return (
    <View style={styles.strip}>
      <AppImage
        source={images.recommended}
        isAsset
        resizeMode="stretch"
        tintColor={colorWithOpacity(SKColors.theme)}
        style={[CommonStyles.absoluteTop, CommonStyles.imgRecommended]}
      />
      <StripHeading title={title} isFeatured style={CommonStyles.marginHorizontal12} />
      <CardStrip
        ids={[...byId.keys()]}
        margin={SKMargin.m12}
        renderCard={id => {
          const item = byId.get(id);
          return item ? (
            <NewsItem
              key={id}
              item={item}
              numberOfLines={2}
              onPress={onPress}
              style={[CommonStyles.noMargin, CommonStyles.shadow, styles.card, device.isTablet && styles.tabletCard]}
            />
          ) : (
            <View key={id} />
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {paddingTop: SKMargin.m16, paddingBottom: SKMargin.m12},
  card: {width: 300, marginBottom: 2},
  tabletCard: {width: 400},
});
