import {type AudioModule} from './audio.types';

export declare const openAudio: AudioModule['openAudio'];
