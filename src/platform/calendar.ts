import {type Calendar} from './calendar.types';

export declare const calendar: Calendar;
