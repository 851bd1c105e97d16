import {type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {StyleSheet, Text, type TextProps} from 'react-native';

export type SKAutoFitTextProps = TextProps & {
  /** Of the box that the text must fit. */
  width: number;
  height: number;
  /** The largest size, tried first. */
  fontSize: number;
  /** The smallest size as a part of `fontSize`. Without it nothing shrinks. */
  minimumFontScale?: number;
  /** The text has its final size. */
  onSettled?: (fontSize: number) => void;
  children?: ReactNode;
};

/** Closer than this the sizes look alike. */
const PRECISION = 0.5;

/** A text whose font becomes smaller until the text fits its box. */
export function SKAutoFitText(props: SKAutoFitTextProps) {
  const {width, height, fontSize, minimumFontScale, style, children} = props;
  const {fontFamily, fontWeight} = StyleSheet.flatten(style) ?? {};
  const text = typeof children === 'object' ? undefined : children;
  // Each of these makes the text larger or smaller, so the search begins anew.
  const key = [width, height, fontSize, minimumFontScale, fontFamily, fontWeight, text].join();
  return <FittedText key={key} {...props} />;
}

function FittedText({
  width,
  height,
  fontSize,
  minimumFontScale = 1,
  style,
  onSettled,
  children,
  ...text
}: SKAutoFitTextProps) {
  const view = useRef<Text>(null);
  const [search, setSearch] = useState({low: fontSize * minimumFontScale, high: fontSize, size: fontSize});
  const report = useEffectEvent((size: number) => onSettled?.(size));

  // All sizes are tried before the text is shown.
  useLayoutEffect(() => {
    if (search.high - search.low <= PRECISION) {
      // Half a point more could already need another line.
      if (search.size > search.low) setSearch({low: search.low, high: search.low, size: search.low});
      else report(search.size);
      return;
    }
    const {offsetWidth, offsetHeight} = view.current as unknown as {offsetWidth: number; offsetHeight: number};
    // The measured sizes are whole numbers: a text as wide as its box of 100.6 counts 101.
    const fits = offsetWidth <= Math.round(width) && offsetHeight <= Math.round(height);
    const low = fits ? search.size : search.low;
    const high = fits ? search.high : search.size;
    setSearch({low, high, size: (low + high) / 2});
  }, [search, width, height]);

  return (
    <Text allowFontScaling={false} {...text} ref={view} style={[style, {fontSize: search.size, height: 'auto'}]}>
      {children}
    </Text>
  );
}
