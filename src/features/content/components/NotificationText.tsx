/*
 * Writes the words of a notification in one of three ways. A deleted one shows the composed
 * sentence, one with a title shows that title, and the rest show the poster's name followed by the
 * sentence. Whenever there is a title, the notification text follows below. The sentence is
 * composed from the record and the name of its community.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type NotificationRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {useAppSelector} from '@/state/hooks';
import {attributedText} from '@/ui/text/attributedText';
import {notificationTextForNotification} from '../notificationText';

/** An organiser's message with its title, or what somebody did. */
export function NotificationText({item}: {item: NotificationRecord}) {
  // Without a community id the selector is asked for 0, since the hook has to run in any case; a
  // community that is not found gives an empty name below.
  const community = useAppSelector(selCommunityWithId(item.communitycategoryid ?? 0));
  const {type, typekey, title, notificationtext, postedbyusername, postedbyusernetworking} = item;
  const sentence = notificationTextForNotification(
    item,
    Common.parseCurrentLanguageContent(community?.categoryname ?? ''),
  );
  // A missing or null value does not hide the poster; false does. So false shows the guest text,
  // and undefined shows postedbyusername.
  const isHidden = postedbyusernetworking !== undefined && postedbyusernetworking !== null && !postedbyusernetworking;
  // If this is empty, the name and the space after it are both left out, and the line starts with
  // the sentence.
  const poster = isHidden ? LanguageText.dynamic.kGuestUser : postedbyusername;
  // Takes the place of the title, but a text that comes with a title is still shown under the
  // sentence.
  const isDeleted = typekey === 'deleted';
  // A type that starts with 'outreach' has its text cut at 15 lines; 0 means no limit in React
  // Native. The sentence is reduced to the current language first, then compacted, then given its
  // text attributes.
  return (
    <>
      {isDeleted && <SKTextLabel text={sentence} fontSize={SKFontSize.size14} />}
      {!isDeleted && !title && (
        <SKTextLabel
          fontSize={SKFontSize.size14}
          selectable={!type.includes('comment')}
          text={[
            poster ? (
              <SKTextLabel
                key="poster"
                text={poster}
                fontType="medium"
                fontSize={SKFontSize.size14}
                color={SKColors.theme}
              />
            ) : null,
            poster ? ' ' : null,
            attributedText(Common.compactText(Common.parseCurrentLanguageContent(sentence)), {
              fontSize: SKFontSize.size14,
            }),
          ]}
        />
      )}
      {!isDeleted && Boolean(title) && <SKTextLabel text={title} shouldParse fontType="medium" />}
      {Boolean(title) && (
        <SKTextLabel
          text={Common.compactText(Common.parseCurrentLanguageContent(notificationtext ?? ''))}
          shouldParse
          fontSize={SKFontSize.size14}
          numberOfLines={type.startsWith('outreach') ? 15 : 0}
          style={CommonStyles.marginTopSmall}
        />
      )}
    </>
  );
}
