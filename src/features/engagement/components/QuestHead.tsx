/*
 * Draws the head of a quest: its name and description beside a picture that grows into place, and
 * a button to the rules. The labels parse their texts themselves, whereas the rules page gets one
 * finished string, put together when the button is pressed.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {Animated, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {hasMarkup} from '@/core/common/hasMarkup';
import {LanguageText} from '@/core/language/LanguageText';
import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageSize, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, colorWithOpacity, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {isRTL} from '@/platform/layoutDirection';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {useSpringAnimation} from '@/ui/tabs/useSpringAnimation';

/** What a quest is about, and the way to its rules. */
export function QuestHead({quest}: {quest: GamificationChallengeRecord}) {
  const {navigate} = useRootNavigation();
  const {animSpring} = useSpringAnimation(true, 0);
  const {kGalleryViewRules, kGalleryContestRules} = LanguageText.dynamic;
  const {challengename, challengedesc, challenge_rule} = quest;
  const openRules = () => {
    // A missing part becomes an empty text, so that the word undefined never gets into the page.
    // The names on the left rely on the order of the array.
    const [name, text, rules] = [challengename, challengedesc, challenge_rule].map(part =>
      Common.parseCurrentLanguageContent(part ?? ''),
    );
    // If the head or the rules hold markup, each line break in the head becomes a break tag, those
    // inside the description included; if both are plain, the breaks stay. The rules themselves
    // are added unchanged either way.
    const head = `${name}\n\n${text}\n\n\n${kGalleryContestRules}\n\n`;
    // A page takes line breaks for blanks.
    const rule = (hasMarkup(head + rules) ? head.replaceAll('\n', '<br>') : head) + rules;
    navigate('GalleryContestRules', {rule, hidebutton: true});
  };
  // Shared by both labels and the button, which all stand on the theme color.
  const color = colorOnTheme();
  // In a right-to-left layout `end` moves the picture to the left but doesn't mirror it, so scaleX
  // does. The gradient lies inside the mirrored view and turns with it: it starts at the edge
  // facing the texts and has faded out after 40 percent of the width.
  return (
    <View style={[CommonStyles.hideOverflow, styles.head, BackgroundColor(SKColors.theme)]}>
      <Animated.View style={[styles.ray, {transform: [{scale: animSpring}, {scaleX: isRTL() ? -1 : 1}]}]}>
        <AppImage source={images.gamification.questray} isAsset style={CommonStyles.flexOne} />
        {/* Where the head is wider than the picture, its edge doesn't show. */}
        <LinearGradient
          colors={[colorWithOpacity(SKColors.theme), colorWithOpacity(SKColors.theme, 0)]}
          start={{x: 0, y: 0}}
          end={{x: 0.4, y: 0}}
          style={StyleSheet.absoluteFill}
        />
      </Animated.View>
      <View style={[CommonStyles.alignStart, CommonStyles.narrow, styles.texts]}>
        <SKTextLabel text={challengename} shouldParse fontType="bold" numberOfLines={1} color={color} />
        <SKTextLabel text={challengedesc} shouldParse fontSize={SKFontSize.size14} numberOfLines={2} color={color} />
        <SKButton
          type="text"
          text={kGalleryViewRules}
          icon={SKIconType.info}
          fontSize={SKFontSize.size14}
          txtStyle={TextColor(color)}
          iconStyle={TextColor(color)}
          onPress={openRules}
        />
      </View>
    </View>
  );
}

/**
 * Has to stand above `styles`, which reads it while the module loads.
 */
const HEAD = ImageSize(142);

/**
 * The picture has no width of its own: it follows from the height of the head and the ratio, so a
 * height of 142 gives 142 × 1080 / 426 = 360. The texts keep a wide padding at the end, where the
 * picture is.
 */
const styles = StyleSheet.create({
  head: {height: HEAD, justifyContent: 'center'},
  ray: {position: 'absolute', end: 0, top: 0, bottom: 0, aspectRatio: 1080 / 426},
  texts: {paddingStart: SKMargin.m16, paddingEnd: ImageSize(140), gap: SKMargin.m4},
});
