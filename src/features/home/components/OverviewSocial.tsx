/*
 * Shows social posts as a strip of wide cards on a background that fades out from the theme
 * colour. The store supplies ids alone, and each SocialPost is given its id to draw from.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {colorOnTheme, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SocialPost} from '@/features/social/components/SocialPost';
import {selPostIds} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {wideCard} from './stripSizes';

export function OverviewSocial(section: Section) {
  const posts = useAppSelector(state => selPostIds(state, {type: 'social'}));
  // Leaves before the background is drawn, so an empty list doesn't show a coloured block with
  // nothing on it.
  if (!posts.length) return null;
  // The gradient is the first child and fills the whole View, so the strip lies on top of it. It
  // is fully transparent from 80% of the height down. The heading sits on the coloured part and
  // therefore takes the colour meant for text on the theme.
  return (
    <View style={CommonStyles.marginTopDouble}>
      <LinearGradient
        colors={[colorWithOpacity(SKColors.theme), colorWithOpacity(SKColors.theme, 0)]}
        locations={[0, 0.8]}
        style={[StyleSheet.absoluteFill, CommonStyles.roundedTop]}
      />
      <SectionStrip
        {...section}
        color={colorOnTheme()}
        items={posts}
        renderItem={id => (
          <SocialPost
            key={id}
            id={id}
            disable
            style={[wideCard, CommonStyles.borderRadiusStandard, CommonStyles.alignSelfStretch]}
          />
        )}
      />
    </View>
  );
}
