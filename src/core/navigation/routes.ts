import {type RouteProp} from '@react-navigation/native';

/** What the screens are opened with. Their tables in `app/navigation`, which know it, fill this in. */
export interface ScreenParams {}

/** The screens that can be opened from everywhere, outside an event too. */
export type CommonScreens = ScreenParams['common'];
/** The screens beside the side menu. */
export type MenuScreens = ScreenParams['menu'];
/** The event's own screens. */
export type RootScreens = ScreenParams['root'] & {
  Home: Nested<MenuScreens> | undefined;
  Common: Nested<CommonScreens>;
};

/** What the menu router hands to the screen of a menu tab. */
export type MenuParams = {navId: string; title?: string};

/** Opens a screen of a navigator that is itself a screen. */
type Nested<Screens> = {
  [Name in keyof Screens]: undefined extends Screens[Name]
    ? {screen: Name; params?: Screens[Name]}
    : {screen: Name; params: Screens[Name]};
}[keyof Screens];

/** Every screen with the parameters that it is opened with. */
export type Screens = CommonScreens & MenuScreens & RootScreens;
export type ScreenName = keyof Screens;

declare const gate: unique symbol;
/**
 * The parameters of a screen that not everybody may open. Only code that knows that the user may calls `admit`, such as
 * `openSessionWithId`. A plain `navigate` past that has a type error.
 */
export type Admitted<Params> = Params & {readonly [gate]: true};
export const admit = <Params>(params: Params) => params as Admitted<Params>;

/** The parameters can be left out where the screen needs none. */
export type ParamsOf<Name extends ScreenName> = undefined extends Screens[Name]
  ? [params?: Screens[Name]]
  : [params: Screens[Name]];

/** The route of a screen, for `useRoute<ScreenRoute<'NewsDetail'>>()`. */
export type ScreenRoute<Name extends ScreenName> = RouteProp<Screens, Name>;
