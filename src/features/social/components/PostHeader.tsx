/*
 * Renders the block above the posts: a bar that leads to writing one, the strip of hashtags, and a
 * banner while a new post is being sent. The bar depends on the onAdd callback, and the banner on
 * a loading flag in the store, so the code that sends a post needs no link to this component.
 * Above an empty list the whole block is left out.
 */
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {HashtagStrip} from './HashtagStrip';

type PostHeaderProps = {
  /** Of the list below: above an empty one there is nothing. */
  length: number;
  /** Missing for those who may not post. */
  onAdd?: () => void;
};

/** What stands above the posts of the feed: the way to an own one, the hashtags, and the post on its way. */
export function PostHeader({length, onAdd}: PostHeaderProps) {
  // For the user's own picture in the bar.
  const userid = useAppSelector(selUserId);
  const isSending = useAppSelector(state => state.appTemp.loading.createSocialPost);
  // Stands below the selectors because hooks must run in the same order on each render; returning
  // above them would break React once the length goes from 0 to 1.
  if (!length) return null;
  const {kCreateNewPost, kAddingSocialPost} = LanguageText.dynamic;

  // The bar has a single action: its picture is disabled and the three icons at the end carry no
  // handlers, so onAdd is all a tap can call. The polite live region lets Android's screen reader
  // announce the banner without cutting off what it is saying.
  return (
    <View style={CommonStyles.narrow}>
      <View style={BackgroundColor()}>
        {onAdd && (
          <CustomButton onPress={onAdd} style={[CommonStyles.row, CommonStyles.paddingStandard, styles.bar]}>
            <View>
              <ProfileImage appuserid={userid} size={36} radius={18} force disabled />
              <SKIcon
                icon={SKIconType.plusCircleFill}
                size={SKFontSize.size14}
                color={SKColors.green200}
                style={[styles.plus, BackgroundColor()]}
              />
            </View>
            <SKTextLabel
              text={kCreateNewPost}
              fontSize={SKFontSize.size14}
              color={SKColors.grey300}
              style={CommonStyles.flexOne}
            />
            {[SKIconType.imagePlace, SKIconType.video, SKIconType.hamburger].map(icon => (
              <SKIcon key={icon} icon={icon} size={SKFontSize.size18} color={SKColors.grey300} />
            ))}
          </CustomButton>
        )}
        <HashtagStrip type="social" />
      </View>
      {isSending && (
        <View
          accessibilityLiveRegion="polite"
          style={[CommonStyles.row, CommonStyles.paddingAverage, styles.banner, BackgroundColor(SKColors.green300)]}
        >
          <SKIcon icon={SKIconType.tick} size={SKFontSize.size14} color={SKColors.whiteNoChange} />
          <SKTextLabel text={kAddingSocialPost} fontSize={SKFontSize.size14} color={SKColors.whiteNoChange} />
        </View>
      )}
    </View>
  );
}

/**
 * The plus is placed against the View that wraps it and the picture, and -2 lets it stick out at
 * the lower corner. Using end instead of right puts it on the other side in right-to-left
 * languages.
 */
const styles = StyleSheet.create({
  bar: {gap: SKMargin.m12},
  plus: {position: 'absolute', bottom: -2, end: -2, borderRadius: 8},
  banner: {gap: SKMargin.m8},
});
