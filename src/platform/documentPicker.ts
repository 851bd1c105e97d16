import {type DocumentPickerModule} from './documentPicker.types';

export declare const pickDocuments: DocumentPickerModule['pickDocuments'];
