/*
 * Hands its props unchanged to the toolkit's own refresh control.
 */
import {RefreshControl} from 'react-native';

import {type PullToRefreshComponent} from './PullToRefresh.types';

export const PullToRefresh: PullToRefreshComponent = props => <RefreshControl {...props} />;
