import {fieldInput} from '@/ui/form/fieldInput';
import {PictureTiles} from './PictureTiles';

/** The input for one part of a product, deal or coupon. */
export const ExhibitorInputFields = fieldInput({file: PictureTiles});
