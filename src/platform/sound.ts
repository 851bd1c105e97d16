import {type SoundModule} from './sound.types';

export declare const playSound: SoundModule['playSound'];
