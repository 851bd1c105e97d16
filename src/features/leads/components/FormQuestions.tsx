import {fieldInput} from '@/ui/form/fieldInput';
import {AudioAnswers} from './AudioAnswers';

/** The input of one question about a lead. */
export const FormQuestions = fieldInput({file: AudioAnswers});
