import {Accuracy, getCurrentPositionAsync} from 'expo-location';

import {type LocationModule} from './location.types';

export const getCurrentLocation: LocationModule['getCurrentLocation'] = async () => {
  const {coords} = await getCurrentPositionAsync({accuracy: Accuracy.Balanced});
  return {coords: {latitude: coords.latitude, longitude: coords.longitude}};
};
