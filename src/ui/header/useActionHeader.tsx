import {CommonStyles} from '@/core/theme/CommonStyles';
import {type SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {NavButtonType} from './NavButtonType';
import {useHeader} from './useHeader';

type ActionHeader = {
  text: string;
  left?: NavButtonType;
  /** One of the usual buttons after the title, or one that is described by the next three. */
  button?: NavButtonType;
  /** What it says, or what it is called where an icon stands in its place. */
  action?: string;
  icon?: SKIconType;
  isBusy?: boolean;
  onPress: () => void;
};

/** The header of a screen with something to do beside its title, such as saving or sending. */
export function useActionHeader(header: ActionHeader): void {
  const {text, left, button = NavButtonType.Custom, action, icon, isBusy = false, onPress} = header;
  useHeader({
    text,
    left,
    right: button,
    actions: {[button]: onPress},
    customButton: () => (
      <SKButton
        type="text"
        text={icon ? undefined : action}
        icon={icon}
        accessibilityLabel={action}
        showLoader={isBusy}
        onPress={onPress}
        style={CommonStyles.paddingHorizontal12}
      />
    ),
  });
}
