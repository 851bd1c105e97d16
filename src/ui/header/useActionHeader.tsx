import {type SKIconType} from '@/core/theme/SKIconType';
import {HeaderAction} from './HeaderAction';
import {useHeader} from './useHeader';

type ActionHeader = {
  text: string;
  /** What the button after the title says, or what it is called where an icon stands in its place. */
  action: string;
  icon?: SKIconType;
  isBusy?: boolean;
  onPress: () => void;
};

/** The header of a screen with something to do beside its title, such as saving or sending. */
export function useActionHeader({text, action, icon, isBusy = false, onPress}: ActionHeader): void {
  useHeader({
    text,
    right: (
      <HeaderAction
        text={icon ? undefined : action}
        icon={icon}
        accessibilityLabel={action}
        showLoader={isBusy}
        onPress={onPress}
      />
    ),
  });
}
