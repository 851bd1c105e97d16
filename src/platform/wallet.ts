/*
 * Hands a signed pass to the wallet's web page by opening an address that ends in the pass itself.
 */
import {buildValue} from './buildConfig';
import {openAddress} from './openAddress';
import {type WalletModule} from './wallet.types';

const SAVE_ADDRESS = 'https://pay.google.com/gp/v/save/';

/** Three parts of letters, joined by dots: a text that its issuer has signed. */
const isSignedText = (pass: unknown): pass is string =>
  typeof pass === 'string' && /^[\w-]+\.[\w-]+\.[\w-]+$/.test(pass);

export const canAddPasses: WalletModule['canAddPasses'] = async () => true;

export const addPassToGoogleWallet: WalletModule['addPassToGoogleWallet'] = async pass => {
  // The pattern lets through letters, digits, "_", "-" and dots alone, so the pass can join the
  // address without escaping.
  if (!isSignedText(pass)) throw new Error('The pass is no signed text');
  const isOpened = await openAddress(`${buildValue('WALLET_URL') ?? SAVE_ADDRESS}${pass}`);
  if (!isOpened) throw new Error('The wallet could not be opened');
};
