import {useEffect, useRef, useState} from 'react';
import {type RefreshControlProps} from 'react-native';

import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {PullToRefresh} from '@/platform/PullToRefresh';

type AppRefreshControlProps = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> & {
  onRefresh: () => void;
  /** How long the spinner shows, however long the reload takes. */
  timeout?: number;
  /** Whether it shows at first. */
  refreshing?: boolean;
};

/** Pull to refresh, given to a list as its `refreshControl`. */
export function AppRefreshControl({onRefresh, timeout = 3000, refreshing = false, ...rest}: AppRefreshControlProps) {
  const [isShown, setShown] = useState(refreshing);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return (
    <PullToRefresh
      colors={[colorWithOpacity(SKColors.theme)]}
      progressBackgroundColor={colorWithOpacity(SKColors.white)}
      {...rest}
      refreshing={isShown}
      onRefresh={() => {
        onRefresh();
        setShown(true);
        clearTimeout(timer.current);
        timer.current = setTimeout(() => setShown(false), timeout);
      }}
    />
  );
}
