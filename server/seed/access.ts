import {type AccessMap} from '../http/Call';
import {type Database} from '../tables/Table';

interface Grants {
  /** Qualifies the leads of their booth. */
  leads?: boolean;
  adminfeatures?: Record<string, boolean>;
}

/** What an attendee may do within a menu tab, by the tab's type. */
const rights: Record<string, object> = {
  schedule: {sessionpollandliveqa: true, sessionlivestream: true},
  meetings: {can_initiate: true},
  social: {add_social: true, moderate_social: false},
  gallery: {add_gallery: true, moderate_gallery: false},
  community: {createmeetups_community: true, createjobpost_community: false, moderate_community: false},
};

/** An access map with every tab of the event and the usual rights. */
export function accessMap(db: Database, eventid: number, {leads = false, adminfeatures}: Grants = {}): AccessMap {
  const tabs = db.apptabs.filter(tab => tab.eventid === eventid);
  return {
    version: 2,
    qr: true,
    meeting: true,
    scanning: {lead_qualification: leads},
    ...(adminfeatures && {adminfeatures}),
    ...Object.fromEntries(tabs.map(tab => [tab.apptabid, rights[tab.tabslected] ?? {}])),
  };
}
