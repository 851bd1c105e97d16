import {setNotificationHandler} from 'expo-notifications';

import {files} from './files';
import {removeOldPicks} from './pickedFiles';
import {type PrepareModule} from './prepare.types';

// The database opens its file at once and needs the folder by then.
export const prepareStart: PrepareModule['prepareStart'] = () =>
  files.makeFolder(`${files.documentsPath}/morvella.nosync/database`);

export const preparePlatform: PrepareModule['preparePlatform'] = async () => {
  await prepareStart();
  // The system would keep a reminder to itself while the app is open. Pushes are shown by their own service.
  setNotificationHandler({
    async handleNotification({request}) {
      const isOurs = !(request.trigger && 'type' in request.trigger && request.trigger.type === 'push');
      return {shouldShowBanner: isOurs, shouldShowList: isOurs, shouldPlaySound: isOurs, shouldSetBadge: false};
    },
  });
  removeOldPicks().catch(error => console.warn('Old picked files could not be removed', error));
};
