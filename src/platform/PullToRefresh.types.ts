import {type ReactElement} from 'react';
import {type RefreshControlProps} from 'react-native';

/** Goes around a scroll view as its `refreshControl`. */
export type PullToRefreshComponent = (props: RefreshControlProps) => ReactElement;
