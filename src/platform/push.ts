import {type Push} from './push.types';

export declare const push: Push;
