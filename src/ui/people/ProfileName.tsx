import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel, type SKTextLabelProps} from '@/core/ui/SKTextLabel';
import {fullNameOf} from './fullNameOf';
import {isShownToOthers, useAttendee} from './useAttendee';

export type ProfileNameProps = SKTextLabelProps & {
  /** Shown as it is; nobody is looked up for it. */
  name?: string;
  /** 0 for somebody who is not in the directory. */
  appuserid?: number;
  /** Stands before the name, as "@" does in mentions. */
  prefix?: string;
  isAnonymous?: boolean;
  /** Names also those who hide from others. */
  force?: boolean;
  /** Leaves touches to what lies around it. */
  disabled?: boolean;
  /** Takes the place of opening the profile. */
  onPress?: () => void;
  /** For names inside running text: `disabled` then stops only the opening of the profile. */
  defaultGesture?: boolean;
};

/** The name of a user, wherever the app writes one. */
export function ProfileName({
  name,
  appuserid,
  prefix = '',
  isAnonymous = false,
  force = false,
  disabled = false,
  onPress,
  defaultGesture = false,
  ...label
}: ProfileNameProps) {
  const attendee = useAttendee(name ? 0 : appuserid, isAnonymous);
  const isShown = Boolean(attendee && (force || isShownToOthers(attendee)));
  const {kAnonymousText, kGuestUser} = LanguageText.dynamic;

  function shownName(): string {
    if (name) return name;
    if (isAnonymous || !attendee) return kAnonymousText;
    return isShown ? fullNameOf(attendee) : kGuestUser;
  }

  function action(): (() => void) | undefined {
    if (onPress || name) return disabled && (name || !defaultGesture) ? undefined : onPress;
    if (disabled || isAnonymous || !attendee || !isShown) return undefined;
    return () => Events.trigger(EventNames.OpenUserProfile, {userid: attendee.appuserid});
  }

  return (
    <SKTextLabel
      fontType="medium"
      fontSize={SKFontSize.size14}
      text={prefix + shownName()}
      {...label}
      onPress={action()}
    />
  );
}
