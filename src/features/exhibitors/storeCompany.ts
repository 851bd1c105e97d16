import {devLog} from '@/core/devLog';
import {updateRealmObjectWithID} from '@/core/storage/database';
import {type Model} from '@/core/storage/schema';

/** Keeps the details for the next time, also without a network. A record that doesn't fit is still shown. */
export function storeCompany(model: Model, id: number, record: object & {name?: string | null}): void {
  try {
    // Without a name the stored one stays.
    updateRealmObjectWithID(model, id, {...record, name: record.name ?? undefined});
  } catch (error) {
    devLog(`The details of a ${model.schema.name} were not stored`, error);
  }
}
