import {type ReactElement, use, useLayoutEffect, useRef} from 'react';
import {View} from 'react-native';

import {Redrawn} from '@/core/theme/Redrawn';
import {NewDataContext} from './NewData';

type LateRowProps = {
  isLate: boolean;
  /** The height that the list takes for that of a row which it has not measured. */
  estimate?: number;
  children: ReactElement | null;
};

/** A row that is late shows what it showed before, if anything, until the rows in the window are there. */
export function LateRow({isLate, estimate, children}: LateRowProps) {
  const former = useRef<ReactElement | null>(undefined);
  const isWaiting = isLate && use(NewDataContext);
  const shown = isWaiting ? (former.current ?? <View style={{height: estimate}} />) : children;
  useLayoutEffect(() => {
    if (!isWaiting) former.current = children;
  }, [isWaiting, children]);
  return <Redrawn>{shown}</Redrawn>;
}
