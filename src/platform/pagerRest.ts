import {type PagerRestModule} from './pagerRest.types';

export declare const useScrollRest: PagerRestModule['useScrollRest'];
