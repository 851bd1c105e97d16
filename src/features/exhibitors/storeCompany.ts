import {devLog} from '@/core/devLog';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {type Model} from '@/core/storage/schema';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {fetchSingleExhibitor, fetchSingleSponsor} from '@/state/operations/companyOperations';

/** Keeps the details for the next time, also without a network. A record that doesn't fit is still shown. */
export function storeCompany(model: Model, id: number, record: object & {name?: string | null}): void {
  try {
    // Without a name the stored one stays.
    updateRealmObjectWithID(model, id, {...record, name: record.name ?? undefined});
  } catch (error) {
    devLog(`The details of a ${model.schema.name} were not stored`, error);
  }
}

async function stored<Answer extends {obj: object}>(model: Model, id: number, request: Promise<Answer | undefined>) {
  const answer = await request;
  if (answer) storeCompany(model, id, answer.obj);
  return answer;
}

export const fetchExhibitorDetails = (id: number) => stored(ExhibitorModel, id, fetchSingleExhibitor(id));
export const fetchSponsorDetails = (id: number) => stored(SponsorModel, id, fetchSingleSponsor(id));
