/*
 * Shows where a session is held as a line with an icon, and makes that line a button when a plan
 * is found. The map comes from the store by its id, and a press hands the whole record to the
 * parent.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type InteractiveMapRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {selInteractiveMapById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {IconText} from './IconText';

type SessionPlaceProps = {
  location: string | undefined;
  mapid: number;
  onPressMap: (map: InteractiveMapRecord) => void;
};

/** Where a session takes place, and the way to its room on the plan. */
export function SessionPlace({location, mapid, onPressMap}: SessionPlaceProps) {
  const map = useAppSelector(state => selInteractiveMapById(state, {id: mapid}));
  // Both constants matter to TypeScript: it narrows map through hasWay, so onPressMap gets a
  // record without a cast.
  const hasWay = map !== undefined;
  // A location such as Hall A shows as "Hall A >" with a map and as "Hall A" without one. A map
  // without a location falls back to the kGoToMap text, and with neither nothing is drawn.
  const place = Common.parseCurrentLanguageContent(location) || (hasWay ? LanguageText.dynamic.kGoToMap : '');
  if (!place) return null;
  if (!hasWay) return <IconText icon={SKIconType.location} text={place} color={SKColors.grey500} />;
  return (
    <CustomButton hitSlop={8} onPress={() => onPressMap(map)} style={CommonStyles.alignSelfStart}>
      <IconText icon={SKIconType.location} text={`${place} >`} color={SKColors.theme} />
    </CustomButton>
  );
}
