/*
 * Passes the alignment through unchanged; nothing is mirrored here.
 */
import {type TextAlignModule} from './textAlign.types';

export const textAlignment: TextAlignModule['textAlignment'] = align => align;
