import {type KeyboardModule} from './keyboard.types';

export declare const onKeyboard: KeyboardModule['onKeyboard'];
export declare const hideKeyboard: KeyboardModule['hideKeyboard'];
export declare const isKeyboardShown: KeyboardModule['isKeyboardShown'];
