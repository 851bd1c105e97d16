import {type RunPageModule} from './runPage.types';

export declare const runPage: RunPageModule['runPage'];
export declare const HiddenPages: RunPageModule['HiddenPages'];
