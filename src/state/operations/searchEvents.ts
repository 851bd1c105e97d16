import {type RequestOptions} from '@/core/http/NetworkAPI';
import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {type HudMode} from '@/core/records/apiRecords';
import {type EventSearchRecord} from '@/core/records/eventRecords';
import {buildValue} from '@/platform/buildConfig';
import {readRows} from '@/state/requests';

/** With `id` the text is the number of an event. */
type EventQuery = {searchText: string | number; id?: boolean; language?: string};

/** Looks among all events, or those of the build's group. Nothing: there was no answer. */
export async function searchEvents(
  query: EventQuery,
  hud: HudMode,
  options?: RequestOptions,
): Promise<EventSearchRecord[] | undefined> {
  return readRows<EventSearchRecord>(
    kRequestType.COMMONGET,
    ApiResourcesT.search,
    {...query, type: 'event', group: buildValue('MR_GROUP_ID') || undefined},
    hud,
    options,
  );
}
