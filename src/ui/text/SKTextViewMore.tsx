import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextDetector, type SKTextDetectorProps} from '@/core/ui/SKTextDetector';

type SKTextViewMoreProps = Omit<SKTextDetectorProps, 'onLineCount'> & {
  /** Without it the text is never cut. */
  numberOfLines?: number;
  /** The button shows the whole text and cuts it again. */
  allowToggle?: boolean;
  /** The button's text while the text is cut. */
  showMoreText?: string;
  showMoreFontSize?: number;
  /** The text itself takes no touches. */
  disabled?: boolean;
  /** A touch of the text or of the button. */
  onPress?: () => void;
};

/** A text that may be long: it shows its first lines and a button for more. */
export function SKTextViewMore(props: SKTextViewMoreProps) {
  // A row of a recycling list gets another text, whose lines are to be counted anew.
  return <CutText key={props.text} {...props} />;
}

function CutText({
  numberOfLines: limit = 0,
  allowToggle = false,
  showMoreText,
  showMoreFontSize = SKFontSize.size12,
  disabled = false,
  onPress,
  ...text
}: SKTextViewMoreProps) {
  const [isLong, setLong] = useState(false);
  const [isCut, setCut] = useState(true);
  const {kReadMore, kReadLess} = LanguageText.dynamic;

  const toggle = () => {
    if (allowToggle) {
      LayoutAnimationUtil.animateEaseInOut();
      setCut(!isCut);
    }
    onPress?.();
  };

  return (
    <>
      <View pointerEvents={disabled ? 'none' : 'auto'}>
        <SKTextDetector
          {...text}
          // One line more than wanted tells that there are more, without ever laying out the whole text.
          numberOfLines={limit && isCut ? limit + (isLong ? 0 : 1) : 0}
          onLineCount={lines => {
            if (limit && lines > limit) setLong(true);
          }}
          onPress={onPress}
        />
      </View>
      {isLong && (
        <SKButton
          type="text"
          text={isCut ? (showMoreText ?? kReadMore) : kReadLess}
          fontSize={showMoreFontSize}
          disabled={!allowToggle && !onPress}
          hitSlop={SKMargin.m8}
          onPress={toggle}
          style={[CommonStyles.noHeightConstraint, styles.more]}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({more: {alignSelf: 'flex-start', paddingTop: SKMargin.m12}});
