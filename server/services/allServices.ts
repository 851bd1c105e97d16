import {type Services} from '../http/services';
import {tableReads} from '../tables/reads';
import {tableWrites} from '../tables/writes';
import {badgeServices} from './badges';
import {figureServices} from './boothFigures';
import {feedServices} from './feeds';
import {fileServices} from './files';
import {scanServices} from './scans';
import {scheduleServices} from './schedules';
import {setUpServices} from './setUp';
import {signInServices} from './signIn';

/** Scripted services come before the table calls: some answer a table's path themselves. */
export const allServices: Services = {
  ...signInServices,
  ...setUpServices,
  ...scheduleServices,
  ...feedServices,
  ...scanServices,
  ...badgeServices,
  ...figureServices,
  ...fileServices,
  ...tableReads,
  ...tableWrites,
};
