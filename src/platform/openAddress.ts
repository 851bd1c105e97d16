/*
 * Gives importers the typed names for opening addresses, local files and settings, without any
 * running code.
 */
import {type OpenAddressModule} from './openAddress.types';

export declare const canOpenAddress: OpenAddressModule['canOpenAddress'];
export declare const openAddress: OpenAddressModule['openAddress'];
export declare const openLocalFile: OpenAddressModule['openLocalFile'];
export declare const openSettings: OpenAddressModule['openSettings'];
