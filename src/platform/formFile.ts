import {type FormFileModule} from './formFile.types';

export declare const appendFile: FormFileModule['appendFile'];
