import {type PrepareModule} from './prepare.types';

export declare const preparePlatform: PrepareModule['preparePlatform'];
