/*
 * Gives importers the typed name of the picker, without running code.
 */
import {type MediaPickerModule} from './mediaPicker.types';

export declare const pickMedia: MediaPickerModule['pickMedia'];
