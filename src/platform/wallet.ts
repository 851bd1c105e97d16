import {type WalletModule} from './wallet.types';

export declare const canAddPasses: WalletModule['canAddPasses'];
export declare const addPassToGoogleWallet: WalletModule['addPassToGoogleWallet'];
