import {Accuracy, getCurrentPositionAsync} from 'expo-location';

import {type LocationModule} from './location.types';

let hasAsked = false;

export const getCurrentLocation: LocationModule['getCurrentLocation'] = async () => {
  // While the phone's location is off, the system offers to turn it on: once is enough for a place asked for regularly.
  const mayShowUserSettingsDialog = !hasAsked;
  hasAsked = true;
  const {coords} = await getCurrentPositionAsync({accuracy: Accuracy.Balanced, mayShowUserSettingsDialog});
  return {coords: {latitude: coords.latitude, longitude: coords.longitude}};
};
