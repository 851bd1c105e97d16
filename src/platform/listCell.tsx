/*
 * Leaves the cell undefined: here the list places its columns by itself.
 */
import {type ListCellModule} from './listCell.types';

export const listCell: ListCellModule['listCell'] = undefined;
