import {type ReactNode, useRef} from 'react';
import {View} from 'react-native';

import {useDialogFocus} from '@/platform/focus';
import {snapStyles} from '@/platform/pagerRest';

type PagerPageProps = {
  /** Waits out of sight, where neither a key nor a screen reader may reach it: the pager would move there. */
  isBeside: boolean;
  /** 0 for that of its content. */
  width: number;
  children?: ReactNode;
};

export function PagerPage({isBeside, width, children}: PagerPageProps) {
  const page = useRef<View>(null);
  useDialogFocus(page, isBeside ? 'closed' : 'beside');
  return (
    <View
      ref={page}
      importantForAccessibility={isBeside ? 'no-hide-descendants' : 'auto'}
      style={[snapStyles.page, width > 0 && {width}]}
    >
      {children}
    </View>
  );
}
