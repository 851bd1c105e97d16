/*
 * Fills the common MapCell with a sponsor's logo and name and, outside a popup, the title of its
 * membership in the colour of that category.
 */
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type SponsorCategoryRecord} from '@/core/records/companyRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {type SponsorRow} from '../useSponsorList';
import {MapCell, type MapCellProps} from './MapCell';
import {MapCellPicture} from './MapCellPicture';

export function MapSponsorCell({sponsor, ...cell}: MapCellProps & {sponsor: SponsorRow}) {
  const {name, logoimgpath} = sponsor;
  // Typed as Partial, so either field may be absent; without bgcolor the style below sets no
  // colour of its own.
  const {membershiptitle, bgcolor}: Partial<SponsorCategoryRecord> = sponsor.category_details;
  return (
    <MapCell
      {...cell}
      picture={<MapCellPicture source={NetworkAPI.getFilePath(logoimgpath, 70)} resizeMode="cover" />}
      name={name}
      kind={LanguageText.dynamic.kSponsorText}
      details={
        <SKTextLabel
          text={membershiptitle}
          shouldParse
          fontSize={SKFontSize.size12}
          numberOfLines={1}
          style={{color: bgcolor}}
        />
      }
    />
  );
}
