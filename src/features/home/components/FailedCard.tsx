import {FailedPiece} from '@/core/ui/FailedPiece';
import {useNewContent} from '@/state/useNewContent';

/** In place of a card that could not be drawn, until there is other content. */
export function FailedCard({onRetry}: {onRetry: () => void}) {
  useNewContent(onRetry);
  return <FailedPiece />;
}
