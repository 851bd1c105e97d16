/*
 * Fills the common MapCell with a speaker's picture, full name and, outside a popup, position and
 * company.
 */
import {Common} from '@/core/common/Common';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {MapCell, type MapCellProps} from './MapCell';
import {MapCellPicture} from './MapCellPicture';

export function MapSpeakerCell({speaker, ...cell}: MapCellProps & {speaker: SpeakerRecord}) {
  const {position, company, profileimage} = speaker;
  const {kSpeakerText, kAt} = LanguageText.dynamic;
  // The details hang on the position: without one the company is not shown either. The word
  // between them appears only if there is a company, so 'Engineer' and 'Acme' read 'Engineer at
  // Acme' where kAt is 'at', and 'Engineer' stands alone otherwise.
  return (
    <MapCell
      {...cell}
      picture={<MapCellPicture source={NetworkAPI.getImagePath(profileimage)} />}
      name={fullNameOf(speaker)}
      kind={kSpeakerText}
      details={
        Common.isHavingContent(position) && (
          <SKTextLabel
            text={Common.parseCurrentLanguageContent(position)}
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            numberOfLines={2}
          >
            {Common.isHavingContent(company) && ` ${kAt} `}
            <SKTextLabel text={company} shouldParse fontSize={SKFontSize.size12} color={SKColors.theme} />
          </SKTextLabel>
        )
      }
    />
  );
}
