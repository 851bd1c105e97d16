import {type StyleProp, View, type ViewStyle} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Spinner} from '@/core/ui/Spinner';

export type ListEmptyOptions = {
  /** The first load still runs. */
  loading?: boolean;
  /** Of the spinner, where the theme has no colour of its own. */
  spinnerColor?: SKColors;
  /** One of the app's pictures. */
  image?: number;
  title?: string;
  subtitle?: string;
  button?: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** What a list shows without rows. Lists take the component or, called as a function, its view. */
export function ListEmptyComponent({
  loading,
  spinnerColor,
  image,
  title,
  subtitle,
  button,
  onPress,
  style,
}: ListEmptyOptions) {
  if (loading) return <ListEmptyLoading color={spinnerColor} />;
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.flexCenter, style, CommonStyles.paddingStandard]}>
      {image !== undefined && <AppImage source={image} isAsset style={CommonStyles.emptyListImage} />}
      <SKTextLabel text={title} fontType="medium" textAlign="center" style={CommonStyles.marginTopDouble} />
      <SKTextLabel text={subtitle} color={SKColors.grey300} textAlign="center" style={CommonStyles.marginTopStandard} />
      {button !== undefined && <SKButton text={button} onPress={onPress} style={CommonStyles.marginTopDouble} />}
    </View>
  );
}

export function ListEmptyLoading({color}: {color?: SKColors}) {
  return (
    <View style={[CommonStyles.flexOne, CommonStyles.flexCenter]}>
      <Spinner tintColor={color} />
    </View>
  );
}

/** For a list's content container, so that the empty state stands in the middle of the list. */
export function listEmptyContainerStyle(list?: {length: number} | null) {
  return list?.length ? undefined : CommonStyles.emptyList;
}
