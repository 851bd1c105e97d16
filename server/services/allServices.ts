import {type Services} from '../http/services';
import {tableReads} from '../tables/reads';
import {tableWrites} from '../tables/writes';
import {accountServices} from './account';
import {badgeServices} from './badges';
import {figureServices} from './boothFigures';
import {checkInServices} from './checkIns';
import {companyServices} from './companies';
import {companionServices} from './companion';
import {conversationServices} from './conversations';
import {directoryServices} from './directory';
import {feedServices} from './feeds';
import {fileServices} from './files';
import {gameServices} from './games';
import {leadServices} from './leads';
import {meetingServices} from './meetings';
import {pollServices} from './polls';
import {pushServices} from './pushes';
import {codeServices} from './scannedCodes';
import {scanServices} from './scans';
import {scheduleServices} from './schedules';
import {sessionServices} from './sessions';
import {setUpServices} from './setUp';
import {signInServices} from './signIn';
import {supportServices} from './supportDesk';

/** Scripted services come before the table calls: some answer a table's path themselves. */
export const allServices: Services = {
  ...signInServices,
  ...setUpServices,
  ...accountServices,
  ...scheduleServices,
  ...sessionServices,
  ...pollServices,
  ...directoryServices,
  ...companyServices,
  ...figureServices,
  ...meetingServices,
  ...feedServices,
  ...conversationServices,
  ...supportServices,
  ...gameServices,
  ...codeServices,
  ...scanServices,
  ...leadServices,
  ...checkInServices,
  ...pushServices,
  ...badgeServices,
  ...companionServices,
  ...fileServices,
  ...tableReads,
  ...tableWrites,
};
