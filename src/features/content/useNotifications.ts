import {useCallback} from 'react';

import {NotificationService} from '@/app/services/NotificationService';
import {LanguageText} from '@/core/language/LanguageText';
import {type NotificationRecord} from '@/core/records/userRecords';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {fetchUserNotifications} from '@/state/appUser/appUserThunks';
import {useAppDispatch} from '@/state/hooks';
import {readNotification} from '@/state/operations/profileOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {NotificationDetails} from './components/NotificationDetails';

/** An organiser's message with its picture, and a button to what it is about. */
function showMessage(notification: NotificationRecord): void {
  const {redirectto, redirectvalue, postedbyuserid, parentassociatedid} = notification;
  const close = () => ScreenOverlayManager.close(overlay);
  const view = () => {
    close();
    void NotificationService.handleNotification(null, redirectto, postedbyuserid, redirectvalue, parentassociatedid);
  };
  const overlay = ScreenOverlayManager.showCustomComponent(
    NotificationDetails,
    {notification, close, onPressView: view},
    true,
    {justifyContent: 'center', shouldFadeIn: true, enableDragToDismiss: false, label: notification.title},
  );
}

function open(notification: NotificationRecord): void {
  const {type, typekey, title, postedbyusername, postedbyuserid, extrainfo} = notification;
  const {associatedid, parentassociatedid, apptabid} = notification;
  const follow = (kind: string) =>
    void NotificationService.handleNotification(null, kind, postedbyuserid, associatedid, parentassociatedid, apptabid);
  if (typekey === 'deleted') {
    SKToastMsg.showToast({title: LanguageText.dynamic.kMessageDeletedByAdminMsg, type: 'error'});
  } else if (type !== 'outreach' && type !== 'outreachscheduled' && postedbyusername !== '') {
    // The list of the back end leaves names out, which is not the same as having none.
    follow(type);
  } else if (extrainfo && associatedid) follow(extrainfo.associatedtype ?? '');
  else if (title) showMessage(notification);
}

/** What can be done with notifications. */
export function useNotifications() {
  const dispatch = useAppDispatch();

  /** Marks one as read, and with 0 all of them. */
  const readAction = useCallback(
    async (id: number) => {
      if (await readNotification(id)) await dispatch(fetchUserNotifications());
      // One is read all the same; who asks for all wants to see it happen.
      else if (!id) showNoAnswer();
    },
    [dispatch],
  );
  const showDetails = useCallback(
    (notification: NotificationRecord) => {
      if (!notification.isread) void readAction(notification.notificationid);
      open(notification);
    },
    [readAction],
  );
  const onPressRedirect = useCallback((notification: NotificationRecord) => {
    const {notificationid, isread, redirectto, redirectvalue} = notification;
    const {postedbyuserid, parentassociatedid, apptabid} = notification;
    void NotificationService.handleNotification(
      isread ? null : notificationid,
      redirectto,
      postedbyuserid,
      redirectvalue,
      parentassociatedid,
      apptabid,
    );
  }, []);
  return {showDetails, readAction, onPressRedirect};
}
