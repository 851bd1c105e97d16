/*
 * Collects digits on a keypad and compares them with one or two accepted codes. Keys on the screen
 * and on a keyboard both go through press, which schedules check as soon as the code is full.
 * check then either reports the code and closes the overlay, or hands over to refuse, which shakes
 * the dots and empties the entry. Both delays share one timer, as the check is over before the
 * refusal begins.
 */
import {useEffect, useRef, useState} from 'react';
import {Animated, StyleSheet, useWindowDimensions, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {nativeDriver} from '@/platform/animation';
import {useGestureKey} from '@/platform/gestures';

export type PasscodeProps = {
  title?: string;
  /**
   * The entry is checked at exactly this length, so a code with more or fewer characters can't be
   * matched.
   */
  passcodeLength?: number;
  /**
   * Compared as text: the number 1234 matches "1234". A code with leading zeros has to come as a
   * string, because the number 12 becomes "12" and not "0012".
   */
  passcode: string | number;
  /** Opens as well. */
  altPasscode?: string | number | null;
  /**
   * Gets the code that was typed, which tells the caller which of the two opened the pop-up.
   */
  onSuccess?: (code: string) => void;
  /** Runs once the pop-up has gone, whatever closed it. */
  onDismiss?: () => void;
};

/**
 * Milliseconds that leave time to draw the last dot filled before the answer comes.
 */
const CHECK_AFTER = 150;
/**
 * Sideways offsets of the dots, one after the other. The last has to be 0, or the dots would stay
 * out of place.
 */
const SHAKES = [12, -12, 10, -10, 0];
const SHAKE = 50;
const CLEAR_AFTER = 300;

const DELETE = '⌫';
const digits = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '0'];
/**
 * The empty string is the cancel key: it is labelled with kCancel and closes the overlay instead
 * of typing.
 */
const rows = [
  ['1', '2', '3'],
  ['4', '5', '6'],
  ['7', '8', '9'],
  ['', '0', DELETE],
];

/** A keypad that lets only those through who know the code. */
export function PasscodePopup({
  title,
  passcodeLength = 4,
  passcode,
  altPasscode,
  onSuccess,
  modalId,
}: PasscodeProps & {modalId?: string}) {
  const {height} = useWindowDimensions();
  const [entered, setEntered] = useState('');
  const [isWrong, setWrong] = useState(false);
  // Made once and kept, so that a redraw in the middle of the shaking doesn't start from a new
  // value.
  const [offset] = useState(() => new Animated.Value(0));
  /** What was typed so far, also between two drawings. */
  const typed = useRef('');
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Cancelling within the delay unmounts the pop-up; without this, a pending check could still
  // call onSuccess afterwards.
  useEffect(() => () => clearTimeout(timer.current), []);

  // Sets the ref and the state together: key presses and the check read the ref, which is current
  // at once, and the dots are drawn from the state.
  const enter = (text: string) => {
    typed.current = text;
    setEntered(text);
  };
  // The entry stays full and red for 5 × 50 + 300 = 550 ms, until the shaking is over, and is then
  // emptied for the next try.
  const refuse = () => {
    setWrong(true);
    const shake = (toValue: number) =>
      Animated.timing(offset, {toValue, duration: SHAKE, useNativeDriver: nativeDriver});
    Animated.sequence(SHAKES.map(shake)).start();
    timer.current = setTimeout(
      () => {
        enter('');
        setWrong(false);
      },
      SHAKES.length * SHAKE + CLEAR_AFTER,
    );
  };
  const check = () => {
    // Missing codes are dropped before the conversion, since String would turn null into the text
    // "null".
    const accepted = [passcode, altPasscode].filter(code => code !== null && code !== undefined).map(String);
    // Reads the ref because this function belongs to the render before the last digit, where the
    // state is still one digit short.
    if (!accepted.includes(typed.current)) return refuse();
    onSuccess?.(typed.current);
    ScreenOverlayManager.close(modalId);
  };
  const press = (key: string) => {
    // Nothing is taken while the whole code is being checked or refused.
    if (isWrong || typed.current.length >= passcodeLength) return;
    // With a length of 4, the fourth digit starts the check and a fifth key is ignored, delete
    // included. Deleting from an empty entry leaves it empty.
    enter(key === DELETE ? typed.current.slice(0, -1) : typed.current + key);
    if (typed.current.length === passcodeLength) timer.current = setTimeout(check, CHECK_AFTER);
  };
  // A keyboard's Backspace is turned into the delete key of the pad, so both ways obey the same
  // lock.
  useGestureKey([...digits, 'Backspace'], key => press(key === 'Backspace' ? DELETE : key));

  const {kCancel, kDeleteText} = LanguageText.dynamic;
  return (
    <SafeAreaView style={[CommonStyles.roundedTop, CommonStyles.flexCenter, styles.sheet, {height}, BackgroundColor()]}>
      {title !== undefined && (
        <SKTextLabel
          text={title}
          fontType="medium"
          fontSize={SKFontSize.size20}
          textAlign="center"
          numberOfLines={2}
          accessibilityRole="header"
        />
      )}
      <Animated.View
        accessibilityLabel={`${entered.length}/${passcodeLength}`}
        style={[CommonStyles.flexRow, styles.dots, {transform: [{translateX: offset}]}]}
      >
        {Array.from({length: passcodeLength}, (_, place) => (
          <View
            key={place}
            style={[
              styles.dot,
              BorderColor(isWrong ? SKColors.red200 : SKColors.theme),
              (isWrong || place < entered.length) && BackgroundColor(isWrong ? SKColors.red200 : SKColors.theme),
            ]}
          />
        ))}
      </Animated.View>
      <View style={styles.pad}>
        {rows.map((row, line) => (
          <View key={line} style={[CommonStyles.flexRow, styles.row]}>
            {row.map(key => (
              <CustomButton
                key={key}
                accessibilityLabel={key === DELETE ? kDeleteText : key || kCancel}
                onPress={() => (key ? press(key) : ScreenOverlayManager.close(modalId))}
                style={[CommonStyles.flexCenter, styles.key, digits.includes(key) && BackgroundColor(SKColors.grey50)]}
              >
                <SKTextLabel
                  text={key || kCancel}
                  fontType="medium"
                  fontSize={key ? SKFontSize.size24 : SKFontSize.size16}
                  numberOfLines={1}
                />
              </CustomButton>
            ))}
          </View>
        ))}
      </View>
    </SafeAreaView>
  );
}

/**
 * Radii of half the size make circles: 8 for the dots of 16, 38 for the keys of 76.
 */
const styles = StyleSheet.create({
  sheet: {padding: SKMargin.m16, gap: SKMargin.m24},
  dots: {gap: SKMargin.m20, minHeight: 18},
  dot: {width: 16, height: 16, borderRadius: 8, borderWidth: 1.5},
  // A keypad is laid out alike in every language.
  pad: {gap: SKMargin.m16, direction: 'ltr'},
  row: {gap: SKMargin.m20},
  key: {width: 76, height: 76, borderRadius: 38},
});
