import {useEffect, useState} from 'react';
import {View} from 'react-native';

import {memo} from '@/core/theme/memo';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {Boundary} from '@/core/ui/Boundary';
import {type DrawCard} from '../cards';
import {useDashboard} from '../useDashboard';
import {FailedCard} from './FailedCard';

/** As many as a phone shows at first, with those that show nothing. */
const FIRST = 4;
const STEP = 2;

/** The event's own choice of cards, in its order. Those that nobody can see yet are drawn in quiet moments. */
export function OverviewCards() {
  const places = useDashboard();
  const [count, setCount] = useState(FIRST);
  const isWhole = count >= places.length;
  useEffect(() => (isWhole ? undefined : afterInteractions(() => setCount(former => former + STEP))), [isWhole, count]);
  return places.slice(0, count).map(({key, draw}) => <Card key={key} name={key} draw={draw} />);
}

/** Each one hides the cover behind it, so that the scroll view has them as its own children and can hold on to one. */
const Card = memo(function Card({name, draw}: {name: string; draw: DrawCard}) {
  return (
    <View collapsable={false} style={BackgroundColor(SKColors.grey50)}>
      <Boundary name={`The card ${name}`} fallback={tryAgain => <FailedCard onRetry={tryAgain} />}>
        {draw()}
      </Boundary>
    </View>
  );
});
