import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type NewsRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {CardStrip} from '@/features/exhibitors/components/CardStrip';
import {device} from '@/platform/device';
import {NewsItem} from './NewsItem';

type FeaturedNewsProps = {news: NewsRecord[]; title: string; onPress: (newsid: number) => void};

/** What the host puts forward, above the other news. */
export function FeaturedNews({news, title, onPress}: FeaturedNewsProps) {
  useContext(ThemeContext);
  const {kFeatured, kSpotlighted} = LanguageText.dynamic;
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
      <View style={[CommonStyles.marginHorizontal12, styles.heading]}>
        <SKTextLabel
          text={`${kFeatured} ${Common.parseCurrentLanguageContent(title)}`}
          fontType="medium"
          accessibilityRole="header"
        />
        <SKTextLabel text={kSpotlighted} fontSize={SKFontSize.size12} color={SKColors.grey400} />
      </View>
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
  heading: {gap: 2, marginBottom: SKMargin.m12},
  card: {width: 300, marginBottom: 2},
  tabletCard: {width: 400},
});
