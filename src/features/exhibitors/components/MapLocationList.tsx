/*
 * Lists mixed records that stand on a floor plan, each drawn by the cell for its kind. kindOf
 * sorts an item into one of four kinds, and that answer serves twice: it tells the list which rows
 * are alike and chooses the cell to render. Touches are handed to the caller, as the whole item
 * for a cell and as a link with a single id for the way to the plan.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type MapLocationLinkRecord, type SessionRecord, type SpeakerRecord} from '@/core/records/contentRecords';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {type MapItem} from '../getMapData';
import {type ExhibitorRow} from '../useExhibitorList';
import {type SponsorRow} from '../useSponsorList';
import {MapExhibitorCell} from './MapExhibitorCell';
import {MapSessionCell} from './MapSessionCell';
import {MapSpeakerCell} from './MapSpeakerCell';
import {MapSponsorCell} from './MapSponsorCell';

type MapLocationListProps = {
  arrMapData: MapItem[];
  isPopup: boolean;
  onCellTap: (item: MapItem) => void;
  /** The user wants to see on the plan where it stands. */
  onNavigateTap?: (link: MapLocationLinkRecord) => void;
  onContentSizeChange?: (height: number) => void;
};

/** Exhibitors, sponsors, speakers and sessions that stand on a floor plan. */
export function MapLocationList({
  arrMapData,
  isPopup,
  onCellTap,
  onNavigateTap,
  onContentSizeChange,
}: MapLocationListProps) {
  // Rows are keyed by position, as the records share no single id field. An empty popup shows
  // nothing in place of the list, whereas the full list says that there are no results.
  return (
    <RecyclingList
      data={arrMapData}
      keyExtractor={(_item, index) => `${index}`}
      getItemType={kindOf}
      ListEmptyComponent={isPopup ? undefined : <ListEmptyComponent title={LanguageText.dynamic.kNoResultsFound} />}
      onContentSizeChange={(_width, height) => onContentSizeChange?.(height)}
      renderItem={({item}) => {
        const cell = {isPopup, onCellTap: () => onCellTap(item)};
        // Built for each row, but MapCell offers the button for it only outside a popup.
        const showsWay = (link: MapLocationLinkRecord) => () => onNavigateTap?.(link);
        // The casts below rest on kindOf alone, so a new kind needs a test there as well as a case
        // here.
        switch (kindOf(item)) {
          case 'exhibitor': {
            const exhibitor = item as ExhibitorRow;
            const onWay = showsWay({exhibitorid: exhibitor.exhibitorid});
            return <MapExhibitorCell {...cell} exhibitor={exhibitor} onNavigateTap={onWay} />;
          }
          case 'sponsor': {
            const sponsor = item as SponsorRow;
            const onWay = showsWay({sponsorid: sponsor.sponsorid});
            return <MapSponsorCell {...cell} sponsor={sponsor} onNavigateTap={onWay} />;
          }
          case 'session': {
            const session = item as SessionRecord;
            const onWay = showsWay({sessionid: session.sessionid});
            return <MapSessionCell {...cell} session={session} onNavigateTap={onWay} />;
          }
          case 'speaker': {
            const speaker = item as SpeakerRecord;
            const onWay = showsWay({speakerid: speaker.speakerid});
            return <MapSpeakerCell {...cell} speaker={speaker} onNavigateTap={onWay} />;
          }
          default:
            return null;
        }
      }}
    />
  );
}

/**
 * The first test that fits wins, so the order matters for a record that would pass more than one.
 * An item that passes none gives undefined and is drawn as null.
 */
function kindOf(item: MapItem) {
  if (Common.isExhibitorObject(item)) return 'exhibitor';
  if (Common.isSponsorObject(item)) return 'sponsor';
  if (Common.isSessionObject(item)) return 'session';
  return Common.isSpeakerObject(item) ? 'speaker' : undefined;
}
