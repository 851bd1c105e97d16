import {type StatusBarModule} from './statusBar.types';

// The bar belongs to the browser.
export const showStatusBar: StatusBarModule['showStatusBar'] = () => () => {};
