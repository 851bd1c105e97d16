import {type DeepLinksModule} from './deepLinks.types';

export declare const launchLink: DeepLinksModule['launchLink'];
export declare const onLink: DeepLinksModule['onLink'];
