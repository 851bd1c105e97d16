/*
 * Does nothing here: the click to be swallowed comes from a mouse.
 */
import {type DragClickModule} from './dragClick.types';

export const ignoreClickOfDrag: DragClickModule['ignoreClickOfDrag'] = () => undefined;
