/*
 * Heads a post or comment with the author's picture and name, the time, and up to two buttons at
 * the end. Picture and name get the same id, profileInfo and anonymous flag, so that they agree on
 * whom they show. The buttons have no action of their own: they report their place and icon
 * through onPress, and the parent acts on it.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';

type PostUserTitleProps = {
  /** 0 for an author who is not in the directory. */
  appuserid: number;
  /** Takes the place of the directory's entry. */
  profileInfo?: {name?: string; image?: string};
  /**
   * Has to reach the picture and the name alike, or one of them would still be drawn as for a
   * named author.
   */
  isAnonymous?: boolean;
  /** The time shown. */
  updatedon: string;
  /** Marks the record as edited when it differs from the time shown. */
  createdon?: string;
  /** The name opens the profile too, not the picture alone. */
  isExpanded?: boolean;
  /** Takes the place of opening the profile. */
  openProfile?: () => void;
  /** Of the button at the end, and of the one before it. */
  rightIcon?: SKIconType;
  /**
   * Drawn in the theme colour, while the last button is grey.
   */
  secondRightIcon?: SKIconType;
  /**
   * The icon is passed along so that a parent whose button changes with its state can tell which
   * one was pressed.
   */
  onPress?: (which: 'right' | 'secondRight', icon: SKIconType) => void;
  style?: StyleProp<ViewStyle>;
};

/** Who wrote a post or comment, and when. */
export function PostUserTitle({
  appuserid,
  profileInfo,
  isAnonymous = false,
  updatedon,
  createdon,
  isExpanded = false,
  openProfile,
  rightIcon,
  secondRightIcon,
  onPress,
  style,
}: PostUserTitleProps) {
  // Compares the strings, not the moments, so both have to come in the same format. Without a
  // createdon nothing is marked as edited.
  const isEdited = !!createdon && createdon !== updatedon;
  // The order here is the order on screen. The const assertion keeps which at its two literal
  // values; widened to string it would not fit onPress.
  const buttons = [
    {which: 'secondRight', icon: secondRightIcon, color: SKColors.theme},
    {which: 'right', icon: rightIcon, color: SKColors.grey500},
  ] as const;
  // Icons are compared with undefined and not tested for truth, so a falsy enum value would still
  // get its button.
  return (
    <View style={[CommonStyles.row, styles.row, style]}>
      <ProfileImage
        appuserid={appuserid}
        uri={profileInfo?.image}
        fallbackName={profileInfo?.name}
        isAnonymous={isAnonymous}
        size={36}
        radius={18}
        onPress={openProfile}
        style={CommonStyles.adjacentGapMedium}
      />
      <View style={CommonStyles.flexOne}>
        <ProfileName
          appuserid={appuserid}
          name={profileInfo?.name}
          isAnonymous={isAnonymous}
          color={SKColors.theme}
          numberOfLines={1}
          disabled={!isExpanded}
          onPress={openProfile}
        />
        <SKTextLabel
          text={Common.toLocalDateTime(updatedon, 'ago') + (isEdited ? ` • ${LanguageText.dynamic.kEdited}` : '')}
          fontSize={SKFontSize.size10}
          color={SKColors.grey500}
        />
      </View>
      {buttons.map(
        ({which, icon, color}) =>
          icon !== undefined && (
            <CustomButton
              key={which}
              accessibilityLabel={icon === SKIconType.dotsVertical ? LanguageText.dynamic.KMoreText : labelOf(icon)}
              hitSlop={SKMargin.m8}
              onPress={() => onPress?.(which, icon)}
              style={[CommonStyles.btnBoomark, CommonStyles.justifyCenter]}
            >
              <SKIcon icon={icon} size={SKFontSize.size16} color={color} />
            </CustomButton>
          ),
      )}
    </View>
  );
}

/**
 * Names what a press does, not the present state: notificationFill reads as unfollow. An icon
 * without a case ends up with the unpin label, so a new one needs its own line here; dotsVertical
 * is handled before the call.
 */
function labelOf(icon: SKIconType): string {
  const {kUnFollowPost, kFollowPost, kPinPost, kUnpinPost} = LanguageText.dynamic;
  if (icon === SKIconType.notificationFill) return kUnFollowPost;
  if (icon === SKIconType.notificationOff) return kFollowPost;
  return icon === SKIconType.pin ? kPinPost : kUnpinPost;
}

const styles = StyleSheet.create({row: {paddingVertical: SKMargin.m12, paddingHorizontal: SKMargin.m16}});
