/*
 * Fetches an event's content from the back end, one operation for each kind. The operations read
 * through the shared request helpers and return the shape that the appOther slice takes over:
 * keyed by tab for news and schedules, together with the requested id for speakers, and bare for
 * maps and challenges. They write nothing to the store themselves; the slice picks up their
 * fulfilled results.
 */
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {allOf, is, isEmpty} from '@/core/http/filter';
import {kRequestType} from '@/core/http/requestTypes';
import {ApiResourcesT} from '@/core/http/resources';
import {
  type GamificationChallengeRecord,
  type MapLists,
  type NewsRecord,
  type ScheduleDayRecord,
  type SpeakerRecord,
} from '@/core/records/contentRecords';
import {createFetch} from '@/state/createOperation';
import {getCommon, ofEvent, readRows, readTable, required, resourceOf, rowsOf} from '@/state/requests';

/** With an id only that speaker is fetched. */
export const fetchAllSpeakers = createFetch(
  'appOther/fetchAllSpeakers',
  async (id: number | undefined, {getState}) => {
    const rows = await readRows<SpeakerRecord>(kRequestType.COMMONGET, ApiResourcesT.speaker, {
      sort: getState().appEvent.eventInfo?.settings?.speakersort,
      id,
    });
    // The id travels back with the rows because the slice has to know whether to replace one
    // speaker or the whole list.
    return {data: required(rows), id};
  },
  id => id,
);

const byTab = ({apptabid}: {apptabid: number}) => apptabid;

export const fetchNews = createFetch(
  'appOther/fetchNews',
  async ({apptabid}: {apptabid: number}) => {
    // Read inside the function, so that each fetch uses the event id of that moment and not the
    // one at load time.
    const {eventid} = EVENT_CONSTANTS;
    const rows = await readTable<NewsRecord>(ApiResourcesT.news, {
      filter: allOf(ofEvent(), is('apptabid', apptabid)),
      eventid,
      fields: 'newsid,createdon,featured,newscontent,newsimage,newstitle',
      order: 'featured desc,createdon desc',
    });
    // Tab 7 gives {7: rows}, which the slice can merge beside the news of other tabs.
    return {[apptabid]: required(rows)};
  },
  byTab,
);

export const fetchSchedules = createFetch(
  'appOther/fetchSchedules',
  async ({apptabid}: {apptabid: number}) => {
    const reply = await getCommon<{resource: ScheduleDayRecord[]}>(ApiResourcesT.session, {apptabid});
    return {[apptabid]: required(rowsOf(reply))};
  },
  byTab,
);

export const fetchMaps = createFetch('appOther/fetchMaps', async () =>
  resourceOf(await getCommon<{resource: MapLists}>(ApiResourcesT.maps)),
);

export const fetchGamificationChallenges = createFetch('appOther/fetchGamificationChallenges', async () => {
  const {eventid} = EVENT_CONSTANTS;
  return readTable<GamificationChallengeRecord>(ApiResourcesT.gamification_challenge, {
    eventid,
    filter: allOf(ofEvent(), is('isactive', 1), isEmpty('challengeidfk')),
    fields:
      'id,challengetype,challengename,challengedesc,rewardtype,points,award,trigger_rule,isrecurring,showpopup,' +
      'challenge_rule,result,apptabid,relatedid,settings_json,sessionid',
    order: 'displayorder ASC,createdon DESC',
  });
});
