import {LanguageText} from '@/core/language/LanguageText';
import {SKIconType} from '@/core/theme/SKIconType';
import {askFirst} from '@/core/ui/askFirst';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {calendar} from '@/platform/calendar';
import {device} from '@/platform/device';
import {openSettings} from '@/platform/openAddress';
import {requestPermission} from '@/platform/permissions';
import {type DevicePermission} from '@/platform/permissions.types';
import {SKPermissions} from './SKPermissions';

export type PermissionKind = DevicePermission | 'calendar' | 'notification';

const reasons = {
  calendar: {icon: SKIconType.calendarFill, title: 'kCalendarAccessTitle', subtitle: 'kCalendarAccessSubtitle'},
  gallery: {icon: SKIconType.imagePlace, title: 'kGalleryAccessTitle', subtitle: 'kGalleryAccessSubtitle'},
  notification: {
    icon: SKIconType.notification,
    title: 'kNotificationAccessTitle',
    subtitle: 'kNotificationAccessSubtitle',
  },
  alarm: {
    icon: SKIconType.notification,
    title: 'kNotificationAccessTitle',
    subtitle: 'kNotificationAccessSubtitle',
  },
  camera: {icon: SKIconType.cameraFill, title: 'kCameraAccessTitle', subtitle: 'kCameraAccessSubtitle'},
  audio: {icon: SKIconType.mic, title: 'kMicAccessTitle', subtitle: 'kMicAccessSubtitle'},
  location: {icon: SKIconType.locationFill, title: 'kLocationAccessTitle', subtitle: 'kLocationAccessSubtitle'},
} as const satisfies Record<PermissionKind, {icon: SKIconType; title: string; subtitle: string}>;

/** Explains what the permission is for. The answer comes when the card has gone, whatever took it away. */
function explain(kind: PermissionKind): Promise<boolean> {
  const {icon, title, subtitle} = reasons[kind];
  const texts = LanguageText.dynamic;
  const heading = `${device.appName} ${texts[title]}`;
  return new Promise(resolve => {
    let answer = false;
    const id = ScreenOverlayManager.showCustomComponent(
      SKPermissions,
      {
        title: heading,
        subtitle: texts[subtitle],
        icon,
        onPress: (isWilling: boolean) => {
          answer = isWilling;
          ScreenOverlayManager.close(id);
        },
      },
      true,
      {justifyContent: 'center', enableDragToDismiss: false, label: heading, onRemoved: () => resolve(answer)},
    );
  });
}

function offerSettings(kind: PermissionKind): void {
  const texts = LanguageText.dynamic;
  askFirst(
    {title: texts[reasons[kind].title], subtitle: texts.kNeedPermissionGrandFromSettings, primary: texts.kSettings},
    openSettings,
    true,
    true,
  );
}

async function askForCalendar(explainFirst: () => Promise<boolean>): Promise<boolean> {
  const status = await calendar.checkPermission();
  if (status !== 'undetermined') return status === 'authorized';
  return (await explainFirst()) && (await calendar.requestPermission()) === 'authorized';
}

/**
 * The one way to a permission: says whether the user has granted it, or does so now.
 *
 * @param showSettingsFallback offers the way to the system's settings when the user refused the system's question
 * @param skipPopup explains nothing, and takes that for a refusal where an explanation is due
 */
export async function showPermission(
  kind: PermissionKind,
  showSettingsFallback = false,
  skipPopup = false,
): Promise<boolean> {
  let isWilling = true;
  const explainFirst = async () => (isWilling = !skipPopup && (await explain(kind)));
  if (kind === 'notification') return explainFirst();
  if (kind === 'calendar') return askForCalendar(explainFirst);

  const status = await requestPermission(kind, explainFirst);
  if (status === 'granted' || status === 'limited') return true;
  // Whoever sent the explanation away was not asked by the system, and is left alone.
  if (showSettingsFallback && isWilling && status !== 'unavailable') offerSettings(kind);
  return false;
}
