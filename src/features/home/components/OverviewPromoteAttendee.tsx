/*
 * Offers the logged user a way to the PromoteAttendee screen, with their own picture on the entry.
 * The texts and the route go to PromotionEntry, and the picture is passed to it as its child.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {PromotionEntry, promotionPicture} from './PromotionEntry';

export function OverviewPromoteAttendee() {
  const user = useAppSelector(selUserInfo);
  // Without user info there is neither a picture nor an id to draw, so the entry is left out.
  if (!user) return null;
  const {kPromoteAttendee, kPromoteAttendeeDesc} = LanguageText.dynamic;
  // An uploaded picture is loaded straight from its file path. Without one, ProfileImage draws the
  // user by id, with its size taken from promotionPicture and no corner radius, so that both cases
  // fill the same area.
  return (
    <PromotionEntry title={kPromoteAttendee} description={kPromoteAttendeeDesc} route="PromoteAttendee">
      {Common.isHavingContent(user.profileurl) ? (
        <AppImage
          source={NetworkAPI.getFilePath(user.profileurl, 70)}
          resizeMode="cover"
          isStatic
          style={promotionPicture}
        />
      ) : (
        <ProfileImage
          appuserid={user.appuserid}
          size={promotionPicture.width}
          radius={0}
          force
          hideFrame
          disabled
          style={[promotionPicture, BackgroundColor(SKColors.black)]}
        />
      )}
    </PromotionEntry>
  );
}
