import {type BuildConfigModule} from './buildConfig.types';

export declare const buildValue: BuildConfigModule['buildValue'];
