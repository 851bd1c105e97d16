/*
 * Draws a round icon button with an optional count and caption, and decides on a press where it
 * leads. The sign-in state is read from the store, so the same button can ask a guest to sign in
 * and take a user to the screen.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {type ScreenName} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {type SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/** Screens that open without parameters. */
type PlainScreen = Extract<
  ScreenName,
  'Notes' | 'Notifications' | 'SwitchEvent' | 'SupportChat' | 'SupportChatList' | 'UserSettings' | 'Agenda' | 'Bookmark'
>;

export type DrawerButtonProps = {
  /**
   * Stays grey whatever `textColor` says, which colours the caption alone.
   */
  icon: SKIconType;
  text?: string;
  textColor?: SKColors;
  /** A count in red, when there is anything to count. */
  badge?: number;
  /** Guests are asked to sign in. */
  needLogin?: boolean;
  /**
   * The names are extracted from `ScreenName`, so one that is removed from the routes no longer
   * compiles here.
   */
  route?: PlainScreen;
  /** Without a `route`. */
  onPress?: () => void;
  /**
   * Comes last in the button's list of styles, so it overrides the built-in ones.
   */
  style?: StyleProp<ViewStyle>;
};

/** A round shortcut of the side menu. */
export function DrawerButton({
  icon,
  text,
  textColor = SKColors.grey400,
  badge = 0,
  needLogin = false,
  route,
  onPress,
  style,
}: DrawerButtonProps) {
  const {navigate} = useRootNavigation();
  const isLoggedIn = useAppSelector(selIsLoggedIn);

  // The order matters: a guest at a `needLogin` button gets the sign-in, even if there is a
  // `route` or an `onPress`. A `route` in turn hides `onPress`, and with neither of them a press
  // does nothing.
  const press = () => {
    if (needLogin && !isLoggedIn) Events.trigger(EventNames.OpenSignIn);
    else if (route) navigate(route);
    else onPress?.();
  };

  // A count of 0 draws no badge, 99 is shown as it is and 100 becomes `99+`. The caption is chosen
  // with a ternary because `text &&` would put an empty string straight into the view, where React
  // Native wants text inside a text element.
  return (
    <CustomButton disableEffect onPress={press} style={[CommonStyles.alignCenter, styles.button, style]}>
      <View style={[CommonStyles.flexCenter, CommonStyles.shadow, styles.circle, BackgroundColor()]}>
        <SKIcon icon={icon} size={SKFontSize.size18} color={SKColors.grey400} />
        {badge > 0 && (
          <View
            style={[
              CommonStyles.flexCenter,
              styles.badge,
              BackgroundColor(SKColors.red200),
              BorderColor(SKColors.white),
            ]}
          >
            <SKTextLabel
              text={badge > 99 ? '99+' : badge}
              fontType="medium"
              fontSize={SKFontSize.size10}
              color={SKColors.whiteNoChange}
            />
          </View>
        )}
      </View>
      {text ? (
        <SKTextLabel
          text={text}
          shouldParse
          fontSize={SKFontSize.size10}
          color={textColor}
          textAlign="center"
          numberOfLines={1}
        />
      ) : null}
    </CustomButton>
  );
}

/**
 * A single digit gives a circle of 20 by 20. `minWidth` rather than `width` lets `99+` stretch it
 * into a pill.
 */
const styles = StyleSheet.create({
  button: {gap: SKMargin.m4},
  circle: {width: 42, height: 42, borderRadius: 21},
  badge: {
    position: 'absolute',
    top: -4,
    end: -4,
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    paddingHorizontal: 2,
  },
});
