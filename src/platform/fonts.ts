import {type FontsModule} from './fonts.types';

export declare const loadFontFromFile: FontsModule['loadFontFromFile'];
