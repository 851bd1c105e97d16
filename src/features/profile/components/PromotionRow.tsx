import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {type PromotionCardTemplateRecord} from '../promotionCards';
import {PromotionText, promotionTextLook} from './PromotionText';

type PromotionRowProps<Element extends string> = {
  template: PromotionCardTemplateRecord<Element>;
  element: Element;
  side: number;
  text: string;
  /** Both stand before the text. */
  icon?: SKIconType;
  label?: string;
  numberOfLines?: number;
};

const ICON_SIZE = 14;
const GAP = 10;

/** A text of a ready-made card with a sign or a word before it, where the template wants that. */
export function PromotionRow<Element extends string>({icon, label, ...text}: PromotionRowProps<Element>) {
  const {template, element, side, numberOfLines} = text;
  if (!template[element]) return null;
  if (icon === undefined && !label) return <PromotionText {...text} />;
  const {fontSize, color, style} = promotionTextLook({template, element, side});
  const {textAlign: _align, ...place} = style;
  const iconSize = template.iconScale ? side * template.iconScale * 1.2 : ICON_SIZE;
  const look = {
    allowFontScaling: false,
    fontSize,
    color,
    style: {lineHeight: fontSize * 1.2, flexShrink: 1, textAlign: 'left'},
  } as const;
  return (
    <View style={[CommonStyles.row, place]}>
      {icon !== undefined && <SKIcon icon={icon} size={iconSize} color={color} style={{marginRight: GAP}} />}
      {/* One text, so that label and value come in the order of their language. */}
      <SKTextLabel {...look} text={label ? `${label}: ` : undefined} fontType="bold" numberOfLines={numberOfLines}>
        <SKTextLabel {...look} text={text.text} shouldParse fontType={template[element].bold ? 'bold' : 'regular'} />
      </SKTextLabel>
    </View>
  );
}
