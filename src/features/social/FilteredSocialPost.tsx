import {useRoute} from '@react-navigation/native';
import {useContext} from 'react';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {SocialPost} from './components/SocialPost';
import {useTaggedPosts} from './useTaggedPosts';

/** The posts of the feed with one hashtag. */
export function FilteredSocialPost() {
  useContext(ThemeContext);
  const {tag} = useRoute<ScreenRoute<'FilteredSocialPost'>>().params;
  const ids = useTaggedPosts('social', tag);
  const {kNoPostText, kEmptyPostText} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      {ids && (
        <RecyclingList
          key={tag}
          data={ids}
          keyExtractor={String}
          renderItem={({item}) => <SocialPost id={item} />}
          ListEmptyComponent={ListEmptyComponent({
            title: kNoPostText,
            subtitle: kEmptyPostText,
            image: images.blankContents.noMessages,
          })}
        />
      )}
      <AccessDenied menu="social" />
    </View>
  );
}
