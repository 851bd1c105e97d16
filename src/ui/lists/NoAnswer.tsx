import {LanguageText} from '@/core/language/LanguageText';
import {noAnswerTexts} from '@/state/operations/noAnswerTexts';
import {ListEmptyComponent, type ListEmptyOptions} from './ListEmptyComponent';

type NoAnswerProps = Pick<ListEmptyOptions, 'loading' | 'image'> & {onRetry: () => void};

/** For a list that takes options in place of a component. */
export const noAnswerOptions = (onPress: () => void): ListEmptyOptions => ({
  ...noAnswerTexts(),
  button: LanguageText.dynamic.kTryAgain,
  onPress,
});

/** In place of what could not be loaded: an empty list would say that there is nothing. */
export function NoAnswer({onRetry, ...look}: NoAnswerProps) {
  return <ListEmptyComponent {...look} {...noAnswerOptions(onRetry)} />;
}
