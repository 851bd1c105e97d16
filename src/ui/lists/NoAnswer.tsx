import {LanguageText} from '@/core/language/LanguageText';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';
import {ListEmptyComponent, type ListEmptyOptions} from './ListEmptyComponent';

type NoAnswerProps = Pick<ListEmptyOptions, 'loading' | 'image'> & {onRetry: () => void};

/** In place of what could not be loaded: an empty list would say that there is nothing. */
export function NoAnswer({onRetry, ...look}: NoAnswerProps) {
  const {kTryAgain} = LanguageText.dynamic;
  return <ListEmptyComponent {...look} {...noAnswerTexts()} button={kTryAgain} onPress={onRetry} />;
}
