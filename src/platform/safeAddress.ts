import Constants from 'expo-constants';

const ownSchemes = [Constants.expoConfig?.scheme ?? []].flat();
const schemes = new Set([
  'https',
  'http',
  'mailto',
  'tel',
  'sms',
  'geo',
  'map',
  'comgooglemapsurl',
  'market',
  ...ownSchemes,
]);

const schemeOf = (address: string) => /^\s*([a-z][a-z0-9+.-]*):/i.exec(address)?.[1].toLowerCase() ?? '';

/** Links come from users and from pages of others: they may lead to the web, to a person, a map, a store or this app. */
export const isSafeAddress = (address: string) => schemes.has(schemeOf(address));

export const isOwnLink = (address: string) => ownSchemes.includes(schemeOf(address));
