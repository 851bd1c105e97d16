/*
 * Draws one row of the organisers' list: the attendee's address with the time above, the latest
 * text with the unread count and a system icon below. It keeps no state of its own; a tap hands
 * the address to `onPress`, and the list decides what to open.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ProfileName} from '@/ui/people/ProfileName';
import {mediaLabel} from '../messageTexts';
import {type SupportThread} from './useSupportChatList';

/**
 * `onPress` gets the address instead of the item because the list uses it as the key of a
 * conversation.
 */
type ChatThreadItemProps = {item: SupportThread; onPress: (useremail: string) => void};

/** An attendee's conversation with the organisers. */
export function ChatThreadItem({item, onPress}: ChatThreadItemProps) {
  // For an image, a video or a file `message` holds a path, so the row shows the label from
  // `mediaLabel` and falls back to `message` when there is none, as for 'text'. The count is
  // compared with 0 before the badge is drawn, because a bare 0 in JSX would itself be rendered,
  // and React Native does not accept that outside a text element.
  const {useremail, senton, chattype, message, unreadcount, useragent} = item;
  // The match is case-sensitive, and whatever contains neither word gets the Android icon, an
  // empty user agent included.
  const isApple = /iOS|Darwin/.test(useragent);
  return (
    <CustomButton
      onPress={() => onPress(useremail)}
      style={[CommonStyles.borderRadiusStandard, styles.card, BackgroundColor()]}
    >
      <View style={[CommonStyles.row, styles.line]}>
        <ProfileName name={useremail} appuserid={0} disabled fontType="medium" style={CommonStyles.flexOne} />
        <SKTextLabel
          text={Common.toLocalDateTime(senton, 'lll')}
          fontSize={SKFontSize.size10}
          color={SKColors.grey400}
        />
      </View>
      <View style={[CommonStyles.row, styles.line]}>
        <SKTextLabel
          text={mediaLabel(chattype) ?? message}
          numberOfLines={1}
          fontSize={SKFontSize.size12}
          style={CommonStyles.flexOne}
        />
        {unreadcount > 0 && (
          <View style={[CommonStyles.flexCenter, styles.badge, BackgroundColor(SKColors.red200)]}>
            <SKTextLabel text={unreadcount} fontSize={SKFontSize.size10} color={SKColors.whiteNoChange} />
          </View>
        )}
        <AppImage source={isApple ? images.apple : images.android} isAsset tintColor="grey" style={styles.system} />
      </View>
    </CustomButton>
  );
}

/**
 * `minWidth` lets the badge grow with longer counts. Its radius is half its height, so a single
 * digit sits in a circle and a longer number in a pill.
 */
const styles = StyleSheet.create({
  card: {marginHorizontal: SKMargin.m12, marginTop: SKMargin.m12, padding: SKMargin.m12, gap: SKMargin.m8},
  line: {gap: SKMargin.m8},
  badge: {minWidth: 20, height: 20, borderRadius: 10},
  system: {width: 20, height: 20},
});
