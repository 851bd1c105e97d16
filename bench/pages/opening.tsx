import {createRealmObjects} from '@/core/storage/database';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {ExhibitorUI} from '@/features/exhibitors/ExhibitorUI';
import {updateUserInteractionGuide} from '@/state/appSettings/appSettingsSlice';
import {store} from '@/state/store';
import {type Comparison} from './Comparison';
import {exhibitorRows, EXHIBITORS} from './exhibitorRows';
import {nextFrame, settle} from './moments';
import {show} from './stage';

const FEW = 50;

const Directory = () => <ExhibitorUI title="Exhibitors" />;

/** The time until the directory of so many exhibitors shows the first of them. */
async function open(count: number): Promise<number> {
  const names = Array.from({length: count}, (_, index) => `Exhibitor ${index}`);
  createRealmObjects(ExhibitorModel, exhibitorRows(names), 'exhibitorid', false, true);
  await settle();
  const start = performance.now();
  const shown = show(Directory);
  while (![...document.querySelectorAll('[dir=auto]')].some(({textContent}) => textContent === names[0])) {
    await nextFrame();
  }
  await nextFrame();
  const time = performance.now() - start;
  await shown;
  await show();
  return time;
}

/** A large directory beside a small one. */
export function openExhibitors(): Comparison {
  // The menu of the directory has opened by itself before.
  store.dispatch(updateUserInteractionGuide({exhibitorBrowse: 3}));
  return {app: () => open(EXHIBITORS), floor: () => open(FEW)};
}
