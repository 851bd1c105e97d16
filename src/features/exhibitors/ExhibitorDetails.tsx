/*
 * Resolves the route's id to a live exhibitor row and shows its page, or nothing while there is no
 * exhibitor to show.
 */
import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {ExhibitorDetailsUI} from './ExhibitorDetailsUI';
import {useActiveCompany} from './useActiveCompany';

/** The page of the exhibitor with the id. */
export function ExhibitorDetails() {
  const {id} = useRoute<ScreenRoute<'ExhibitorDetails'>>().params;
  const exhibitor = useActiveCompany(useLiveRow(ExhibitorModel, id), 'kExhibitorDeleted');
  // The key remounts the page for another id, so no state passes between exhibitors.
  return exhibitor ? <ExhibitorDetailsUI key={id} details={exhibitor} /> : null;
}
