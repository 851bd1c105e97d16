/*
 * Offers a way to the PromoteExhibitor screen to users whose info links to an active exhibitor,
 * with that exhibitor's image on the entry.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {AppImage} from '@/core/ui/AppImage';
import {useAppSelector} from '@/state/hooks';
import {PromotionEntry, promotionPicture} from './PromotionEntry';

/** For the staff of an exhibitor. */
export function OverviewPromoteExhibitor() {
  // The id comes from the user's info, and 0 stands for a user without an exhibitor, so the lookup
  // runs with a number on each render. The inner hook is an argument and therefore also runs each
  // time, before useLiveRow.
  const exhibitor = useLiveRow(
    ExhibitorModel,
    useAppSelector(state => state.appUser.userInfo?.exhibitoridfk ?? 0),
  );
  // One test covers both a row that wasn't found and an exhibitor that isn't active.
  if (!exhibitor?.isactive) return null;
  const {kPromoteExhibitor, kPromoteExhibitorDesc} = LanguageText.dynamic;
  return (
    <PromotionEntry title={kPromoteExhibitor} description={kPromoteExhibitorDesc} route="PromoteExhibitor">
      <AppImage
        source={NetworkAPI.getFilePath(exhibitor.profileimage, 30)}
        resizeMode="cover"
        isStatic
        style={promotionPicture}
      />
    </PromotionEntry>
  );
}
