/*
 * Shows a panel for the first unread accepted chat, or nothing when there is none. From the thread
 * it works out who the other person is, and that id feeds the picture, the name and the chat that
 * opens on a tap. The preview and the date come from the thread's first message, with fallbacks
 * where it is missing.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {mediaLabel} from '@/features/networking/messageTexts';
import {selUnreadChats} from '@/state/appNetworking/appNetworkingSelectors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {Panel} from './Panel';

/** The newest conversation that has something unread. */
export function OverviewNewMessage() {
  // at(0) gives undefined for an empty list. Which thread counts as the newest rests on the order
  // in which selUnreadChats returns them.
  const thread = useAppSelector(state => selUnreadChats(state, {type: 'accepted'}).at(0));
  const me = useAppSelector(selUserId);
  // This stands below both selectors, since hooks can't follow a conditional return, and above the
  // lines that read fields of the thread.
  if (!thread) return null;

  // The newest message can be the user's own, or be missing.
  const userid = thread.senderid === me ? thread.receiverid : thread.senderid;
  // A thread without its messages, or with an empty list of them, leaves this undefined, so the
  // uses below go through ?. as well.
  const message = thread.chat_by_chatthreadid?.[0];
  const {kGotNewMessage, kTapToOpenChat} = LanguageText.dynamic;
  // A label for the message's chattype wins over its text, and the text is used when mediaLabel
  // gives null or undefined. The date falls back to the thread's updateon when sendon is missing
  // or empty. The chat opens with the other person's id: if the user is 5 and the thread went from
  // 5 to 9, receiverid is 9.
  return (
    <Panel
      style={[CommonStyles.marginTopStandard, CommonStyles.hideOverflow]}
      onPress={() => NavigationUtil.navigate('Chat', {receiverid: userid})}
    >
      <View style={[CommonStyles.row, styles.head]}>
        <View style={[CommonStyles.flexOne, styles.texts]}>
          <SKTextLabel text={kGotNewMessage} fontSize={SKFontSize.size18} />
          <SKTextLabel
            text={kTapToOpenChat.toLocaleUpperCase()}
            fontType="bold"
            fontSize={SKFontSize.size10}
            color={SKColors.theme}
          />
        </View>
        <AppImage source={images.overview.newMessage} isAsset style={styles.picture} />
      </View>
      <View style={[CommonStyles.row, styles.row, BackgroundColor(SKColors.theme, 0.06)]}>
        <View style={[styles.bar, BackgroundColor(SKColors.theme)]} />
        <ProfileImage appuserid={userid} disabled />
        <View style={[CommonStyles.flexOne, styles.texts]}>
          <ProfileName appuserid={userid} disabled numberOfLines={1} />
          <SKTextLabel
            text={mediaLabel(message?.chattype) ?? message?.message}
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            numberOfLines={1}
          />
        </View>
        <View style={[CommonStyles.alignEnd, styles.texts]}>
          <SKTextLabel
            text={Common.toLocalDateTime(message?.sendon || thread.updateon, 'D MMM')}
            fontSize={SKFontSize.size10}
            color={SKColors.grey400}
          />
          <View style={[CommonStyles.flexCenter, styles.badge, BackgroundColor(SKColors.theme)]}>
            <SKTextLabel
              text={`${thread.unreadcount}`}
              fontFamily="bebas"
              fontSize={SKFontSize.size12}
              color={colorOnTheme()}
            />
          </View>
        </View>
      </View>
    </Panel>
  );
}

const {m4, m8, m12, m16} = SKMargin;

/**
 * The badge is a circle of 22 for a short count and widens into a pill for a longer one, as only
 * its minimum width is set. The bar is positioned absolutely and takes no room in the row, so the
 * row's larger start padding keeps the picture clear of it.
 */
const styles = StyleSheet.create({
  head: {gap: m12, paddingHorizontal: m16, paddingVertical: m8},
  picture: {width: 86, height: 90},
  texts: {gap: m4},
  row: {gap: m12, padding: m12, paddingStart: m16},
  bar: {position: 'absolute', start: 0, top: 0, bottom: 0, width: 3},
  badge: {minWidth: 22, height: 22, borderRadius: 11, paddingHorizontal: 4},
});
