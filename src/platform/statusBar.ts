import {type StatusBarModule} from './statusBar.types';

export declare const showStatusBar: StatusBarModule['showStatusBar'];
