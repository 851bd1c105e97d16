/*
 * Draws the like button and turns touches into reactions. A tap gives the plain like and a long
 * press opens ReactionsMenu, but while the reactionsPop flag in the store is unset a tap opens the
 * menu too. Both ways end in choose, which reports the reaction and animates the mark once
 * performWithNetworkingStatusCheck runs it.
 */
import {useRef} from 'react';
import {Animated, StyleSheet, type View} from 'react-native';

import {performWithNetworkingStatusCheck} from '@/app/consent/performWithNetworkingStatusCheck';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {useSpringAnimation} from '@/ui/tabs/useSpringAnimation';
import {PLAIN_LIKE} from '../react';
import {ReactionsMenu} from './ReactionsMenu';

type PostLikeButtonProps = {
  /** The user's reaction. */
  icon?: string;
  /**
   * Also called when the chosen icon equals the current one; what that means is for the caller to
   * decide.
   */
  actionLike: (icon: string) => void;
  /** Of the empty heart. */
  color?: SKColors;
  /** The button stands at the end of its row. */
  isRight?: boolean;
};

/** Likes with a touch; a long one offers other reactions. */
export function PostLikeButton({icon, actionLike, color = SKColors.grey500, isRight = false}: PostLikeButtonProps) {
  const dispatch = useAppDispatch();
  const button = useRef<View>(null);
  const {animSpring, animateNow} = useSpringAnimation(false);
  const knowsReactions = useAppSelector(state => state.appSettings.userInteractionGuide.reactionsPop);

  // Going back to 0 first makes the mark grow from nothing each time. After an earlier run the
  // value would already be at 1, and nothing would be seen to move.
  const choose = (chosen: string) =>
    performWithNetworkingStatusCheck(() => {
      actionLike(chosen);
      // The icon is still the one from before the choice, so the sound marks a first reaction and
      // stays out when one is changed.
      if (!icon) MRVCustomModule.playLikeSound();
      animSpring.setValue(0);
      animateNow(1, true);
    });
  // Measured at each opening, as the button moves with its list. The menu gets the middle of the
  // button: x 20 and width 44 give 42.
  const openMenu = () =>
    performWithNetworkingStatusCheck(() =>
      button.current?.measureInWindow((x, y, width) => {
        ScreenOverlayManager.showCustomComponent(ReactionsMenu, {x: x + width / 2, y, icon, onPress: choose}, false);
      }),
    );
  // The flag is set before the menu opens, so the next tap likes at once. A long press leaves the
  // flag as it is.
  const press = () => {
    if (knowsReactions) return choose(PLAIN_LIKE);
    dispatch(updateUserInteractionGuide({reactionsPop: true}));
    return openMenu();
  };

  return (
    <CustomButton
      ref={button}
      accessibilityLabel={LanguageText.dynamic.kReaction}
      aria-pressed={!!icon}
      delayLongPress={200}
      onPress={press}
      onLongPress={openMenu}
      style={[CommonStyles.justifyCenter, isRight ? CommonStyles.btnBoomark : CommonStyles.btnLike]}
    >
      <Animated.View style={[styles.mark, {transform: [{scale: animSpring}]}]}>
        {icon && icon !== PLAIN_LIKE ? (
          <SKTextLabel text={icon} fontSize={SKFontSize.size18} />
        ) : (
          <SKIcon
            icon={icon ? SKIconType.heartFill : SKIconType.heart}
            size={SKFontSize.size20}
            color={icon ? SKColors.theme : color}
          />
        )}
      </Animated.View>
    </CustomButton>
  );
}

/**
 * A fixed width keeps the mark from shifting its neighbours when the heart gives way to another
 * reaction's text.
 */
const styles = StyleSheet.create({mark: {width: 24, alignItems: 'center'}});
