/*
 * Declares the values without any code; a platform's variant, such as files.web.ts, supplies them.
 */
import {type FilesModule} from './files.types';

export declare const files: FilesModule['files'];
export declare const localSource: FilesModule['localSource'];
export declare const readAssetText: FilesModule['readAssetText'];
