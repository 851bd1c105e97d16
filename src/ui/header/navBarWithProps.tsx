import {type ReactNode} from 'react';

import {Boundary} from '@/core/ui/Boundary';
import {GradientNavBar} from './GradientNavBar';
import {NavBar, type NavBarProps} from './NavBar';

export type HeaderRecord = NavBarProps & {
  /** Lets the screen show through under a fading theme colour. */
  gradient?: boolean;
};

/** Draws a header from what the navigator knows of the screen. */
export type HeaderRenderer = (props: object) => ReactNode;

/** A screen's header, for its options. What the navigator gives wins over the screen's own props. */
export function navBarWithProps({gradient = false, ...props}: HeaderRecord): HeaderRenderer {
  const Bar = gradient ? GradientNavBar : NavBar;
  return given => (
    <Boundary name="A header" item={props} fallback={() => <NavBar left={props.left} {...given} />}>
      <Bar {...props} {...given} />
    </Boundary>
  );
}
