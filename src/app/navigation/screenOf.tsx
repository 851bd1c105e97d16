import {useRoute} from '@react-navigation/native';
import {type ComponentType} from 'react';

import {memo} from '@/core/theme/memo';
import {Boundary} from '@/core/ui/Boundary';
import {FailedScreen} from './FailedScreen';

const drawn = new Map<ComponentType, ComponentType>();

/**
 * A screen as the navigators draw it: anew with the colours and texts, so that nothing on it has to ask for that, and so
 * that an error while it is drawn leaves all others alone.
 */
export function screenOf(Screen: ComponentType): ComponentType {
  const known =
    drawn.get(Screen) ??
    memo(function ScreenFrame() {
      const {name} = useRoute();
      return (
        <Boundary name={name} fallback={tryAgain => <FailedScreen onRetry={tryAgain} />}>
          <Screen />
        </Boundary>
      );
    });
  drawn.set(Screen, known);
  return known;
}
