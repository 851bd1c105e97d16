/*
 * Turns the browser's callbacks for a position into a promise, and keeps only latitude and
 * longitude.
 */
import {type LocationModule} from './location.types';

export const getCurrentLocation: LocationModule['getCurrentLocation'] = () =>
  new Promise((resolve, reject) => {
    // Thrown inside the promise's executor, this rejects the promise instead of reaching the
    // caller directly.
    if (!('geolocation' in navigator)) throw new Error('This browser knows no position');
    navigator.geolocation.getCurrentPosition(
      ({coords: {latitude, longitude}}) => resolve({coords: {latitude, longitude}}),
      reject,
      {timeout: 20_000},
    );
  });
