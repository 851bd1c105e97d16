/*
 * Collects what the system tells about the app and the device into one constant, read once when
 * the module loads. Text that the system doesn't give becomes an empty string; a missing device
 * name first falls back to the model name.
 */
import {
  applicationId,
  applicationName,
  getAndroidId,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import {deviceName, DeviceType, deviceType, modelName, osVersion} from 'expo-device';

import {type Device} from './device.types';

const isTablet = deviceType === DeviceType.TABLET;

export const device: Device = {
  platformName: 'android',
  uniqueId: getAndroidId(),
  appName: applicationName ?? '',
  bundleId: applicationId ?? '',
  version: nativeApplicationVersion ?? '',
  buildNumber: nativeBuildVersion ?? '',
  deviceName: deviceName ?? modelName ?? '',
  deviceType: isTablet ? 'Tablet' : 'Handset',
  systemVersion: osVersion ?? '',
  isTablet,
};
