/*
 * Draws a row of three buttons from a small table, and passes each press straight to the callback
 * of its entry. It keeps no state: whether the poll button is lit comes from the parent through
 * isPoll.
 */
import {StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';

type ComposerBarProps = {isPoll: boolean; onPhoto: () => void; onVideo: () => void; onPoll: () => void};

/** What a post of the feed can carry. */
export function ComposerBar({isPoll, onPhoto, onVideo, onPoll}: ComposerBarProps) {
  const {kGallery, kVideo, kPollText} = LanguageText.dynamic;
  // Just the poll entry has isOn. For the other two it is undefined, so they stay grey and do not
  // present themselves as buttons that can be pressed in.
  const buttons = [
    {text: kGallery, icon: SKIconType.imagePlace, onPress: onPhoto},
    {text: kVideo, icon: SKIconType.video, onPress: onVideo},
    {text: kPollText, icon: SKIconType.hamburger, onPress: onPoll, isOn: isPoll},
  ];
  // The bottom inset keeps the buttons clear of the system's bar at the foot of the screen.
  return (
    <SafeAreaView edges={['bottom']} style={[styles.bar, BackgroundColor()]}>
      {buttons.map(({text, icon, onPress, isOn}) => {
        const color = TextColor(isOn ? SKColors.theme : SKColors.grey500);
        return (
          <SKButton
            key={text}
            type="text"
            text={text}
            icon={icon}
            iconSize={SKFontSize.size18}
            fontSize={SKFontSize.size14}
            aria-pressed={isOn}
            iconStyle={color}
            txtStyle={color}
            onPress={onPress}
            style={CommonStyles.flexOne}
          />
        );
      })}
    </SafeAreaView>
  );
}

/**
 * The offset of -1 throws the shadow upwards, onto what lies above the bar.
 */
const styles = StyleSheet.create({bar: {flexDirection: 'row', boxShadow: '0 -1px 6px rgba(0, 0, 0, 0.1)'}});
