import {type CrashReports} from './crashReports.types';

export declare const crashReports: CrashReports;
