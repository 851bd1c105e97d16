import {APP_CONFIGS} from '@/core/constants/appConstants';
import {buildValue} from '@/platform/buildConfig';

/** The name of the font file to draw a label with; a `family` not named here is itself a font's name. */
export function fontFamilyWithType(family = 'default', type = 'regular'): string {
  switch (family) {
    case 'default':
      return `${APP_CONFIGS.eventFont}-${weights[type] ?? 'Bold'}`;
    case 'bebas':
      return 'BebasNeue-Regular';
    case 'icon':
      return 'icomoon';
    case 'custom':
      return buildValue('CUSTOM_FONT_NAME') || fontFamilyWithType('default', type);
    default:
      return family;
  }
}

const weights: Record<string, string | undefined> = {regular: 'Regular', medium: 'Medium'};
