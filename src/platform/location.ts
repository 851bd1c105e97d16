import {type LocationModule} from './location.types';

export const getCurrentLocation: LocationModule['getCurrentLocation'] = async () => {
  const {Accuracy, getCurrentPositionAsync} = require('expo-location') as typeof import('expo-location');
  const {coords} = await getCurrentPositionAsync({accuracy: Accuracy.Balanced});
  return {coords: {latitude: coords.latitude, longitude: coords.longitude}};
};
