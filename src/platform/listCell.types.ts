import {type ComponentType} from 'react';
import {type ViewProps} from 'react-native';

export interface ListCellModule {
  /** Draws a cell of a list with columns, if the list can't do so by itself. */
  listCell?: ComponentType<ViewProps>;
}
