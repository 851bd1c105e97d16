import {type TextMeasureModule} from './textMeasure.types';

export declare const textLinesProps: TextMeasureModule['textLinesProps'];
