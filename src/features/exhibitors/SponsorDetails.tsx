/*
 * Finds the stored row for the route's id, passes it through useActiveCompany and draws the page
 * if that hands back a sponsor.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {useLiveRow} from '@/core/storage/liveRows';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {SponsorDetailsUI} from './SponsorDetailsUI';
import {useActiveCompany} from './useActiveCompany';

/** The page of the sponsor with the id. */
export function SponsorDetails() {
  const {id} = useRoute<ScreenRoute<'SponsorDetails'>>().params;
  const sponsor = useActiveCompany(useLiveRow(SponsorModel, id), 'kSponsorDeleted');
  // With the id as key another sponsor mounts a fresh page, which keeps no state of the one
  // before.
  return sponsor ? <SponsorDetailsUI key={id} details={sponsor} /> : null;
}
