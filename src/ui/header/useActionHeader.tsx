import {useEffectEvent, useLayoutEffect} from 'react';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKButton} from '@/core/ui/SKButton';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {navBarWithProps} from './navBarWithProps';
import {NavButtonType} from './NavButtonType';

type ActionHeader = {
  text: string;
  /** What the button after the title says. */
  action: string;
  isBusy?: boolean;
  onPress: () => void;
};

/** The header of a screen that ends with saving or sending something. */
export function useActionHeader({text, action, isBusy = false, onPress}: ActionHeader): void {
  const {setHeader} = useRootNavigation();
  const press = useEffectEvent(onPress);
  useLayoutEffect(() => {
    setHeader(
      navBarWithProps({
        text,
        right: NavButtonType.Custom,
        customButton: () => (
          <SKButton
            type="text"
            text={action}
            showLoader={isBusy}
            onPress={() => press()}
            style={CommonStyles.paddingHorizontal12}
          />
        ),
      }),
    );
  }, [setHeader, text, action, isBusy]);
}
