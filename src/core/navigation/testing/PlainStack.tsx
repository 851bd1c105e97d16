/*
 * Gives tests a navigator that moves by React Navigation's `StackRouter` but renders each route of
 * the state, so screens below the front one stay mounted.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type ParamListBase,
  type StackNavigationState,
  StackRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import {Fragment} from 'react';

type State = StackNavigationState<ParamListBase>;
type Options = DefaultNavigatorOptions<ParamListBase, string | undefined, State, object, EventMapBase, unknown>;

function Screens(options: Options) {
  const {state, descriptors, NavigationContent} = useNavigationBuilder(StackRouter, options);
  // Keyed by route, a screen that takes new parameters keeps its hooks' state.
  const screens = state.routes.map(({key}) => <Fragment key={key}>{descriptors[key].render()}</Fragment>);
  return <NavigationContent>{screens}</NavigationContent>;
}

/** A stack for tests: its own rules, with all screens drawn one after the other. */
export const PlainStack = createNavigatorFactory(Screens)();
