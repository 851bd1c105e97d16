import {type TextStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {fontFamilyWithType} from '@/core/theme/fonts';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKTextDetector, type SKTextDetectorProps} from '@/core/ui/SKTextDetector';
import {SKAutoFitText} from '@/ui/text/SKAutoFitText';
import {type PromotionCardTemplateRecord} from '../promotionCards';

type TextOptions<Element extends string> = {
  template: PromotionCardTemplateRecord<Element>;
  element: Element;
  /** Of the card. */
  side: number;
};

/** How a card's template wants one of its texts. */
export function promotionTextLook<Element extends string>({template, element, side}: TextOptions<Element>) {
  const {scale = 0, black, bold: _bold, borderWidth: _border, textAlign = 'left', ...place} = template[element] ?? {};
  return {
    fontSize: side * scale,
    color: black ? SKColors.blackNoChange : SKColors.whiteNoChange,
    style: {position: 'absolute', ...place, textAlign} satisfies TextStyle,
  };
}

type PromotionTextProps<Element extends string> = TextOptions<Element> &
  Pick<SKTextDetectorProps, 'fontType' | 'numberOfLines'> & {
    text?: string;
    /** Writes smaller where the text would need more lines than these, in the display font if no other is asked for. */
    fitLines?: number;
  };

/** A text of a ready-made card, where the card's template has a place for it. */
export function PromotionText<Element extends string>({
  template,
  element,
  side,
  text,
  fitLines,
  fontType,
  numberOfLines,
}: PromotionTextProps<Element>) {
  const box = template[element];
  if (!box) return null;
  const {fontSize, color, style} = promotionTextLook({template, element, side});
  if (fitLines) {
    const taken = parseFloat(box.left ?? '0') + parseFloat(box.right ?? '0');
    return (
      <SKAutoFitText
        allowFontScaling={false}
        width={side * (1 - taken / 100)}
        height={fitLines * 1.2 * fontSize}
        fontSize={fontSize}
        minimumFontScale={0.3}
        style={[style, {fontFamily: fontFamilyWithType(fontType ? 'default' : 'bebas', fontType)}, TextColor(color)]}
      >
        {Common.parseCurrentLanguageContent(text)}
      </SKAutoFitText>
    );
  }
  return (
    <SKTextDetector
      text={text}
      shouldParse
      selectable={false}
      allowFontScaling={false}
      numberOfLines={numberOfLines}
      fontType={fontType ?? (box.bold ? 'bold' : 'regular')}
      fontSize={fontSize}
      color={color}
      style={[style, {lineHeight: fontSize * 1.2}]}
    />
  );
}
