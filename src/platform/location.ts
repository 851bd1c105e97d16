import {type LocationModule} from './location.types';

export declare const getCurrentLocation: LocationModule['getCurrentLocation'];
