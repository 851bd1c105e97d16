import {type NativeStackNavigationOptions} from '@react-navigation/native-stack';
import {type ComponentType} from 'react';

import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {type HeaderRecord, type HeaderRenderer, navBarWithProps} from '@/ui/header/navBarWithProps';
import {NavButtonType} from '@/ui/header/NavButtonType';

/** How a screen begins. Most set a header of their own as soon as they have something to say in it. */
type Look<Params> = Omit<HeaderRecord, 'text'> & {
  text?: TextKey | ((params: NonNullable<Params>) => string | undefined);
  options?: NativeStackNavigationOptions;
};

/** What a navigator knows of a screen: what it is opened with, its component, and how it begins. */
export interface ScreenEntry<Params> {
  /** A screen's module runs when the screen first opens, since an import is read where it is used: in here. */
  load: () => ComponentType;
  look: Look<Params>;
}
export type ScreenTable = Record<string, ScreenEntry<never>>;

/** The parameters of the screens in a table. */
export type ParamsIn<Table> = {
  [Name in keyof Table]: Table[Name] extends ScreenEntry<infer Params> ? Params : never;
};

/** Any function passes as a component: what one returns depends on the screens that it opens, which depend on this table. */
export function screen<Params = undefined>(
  load: () => (props: object) => void,
  look: Look<Params> = {},
): ScreenEntry<Params> {
  return {load: load as () => ComponentType, look};
}

/** The header is worked out at every drawing of a navigator, so that texts and colours are the present ones. */
export function headerOf({text, options: _, ...header}: Look<never>, params: object = {}): HeaderRenderer {
  const title = typeof text === 'function' ? text(params as never) : text && LanguageText.dynamic[text];
  const isLocked = (params as {disableBack?: boolean}).disableBack;
  return navBarWithProps({...header, text: title, ...(isLocked && {left: NavButtonType.None})});
}
