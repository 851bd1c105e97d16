/*
 * Turns an icon into its text and has `SKTextLabel` draw it, with `size` as font size; without one
 * the label's default applies.
 */
import {iconStringForText, type SKIconType} from '@/core/theme/SKIconType';
import {SKTextLabel, type SKTextLabelProps} from './SKTextLabel';

type SKIconProps = Omit<SKTextLabelProps, 'text' | 'fontFamily' | 'fontSize'> & {icon: SKIconType; size?: number};

/** A glyph of the app's own icon font. */
export function SKIcon({icon, size, ...rest}: SKIconProps) {
  return <SKTextLabel text={iconStringForText(icon)} fontFamily="icon" fontSize={size} {...rest} />;
}
