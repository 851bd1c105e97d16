import {type ComponentType, useEffect, useState} from 'react';
import {View} from 'react-native';

import {memo} from '@/core/theme/memo';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {afterInteractions} from '@/core/ui/afterInteractions';
import {type CardName, cards} from '../cards';
import {useDashboard} from '../useDashboard';

/** As many as a phone shows at first, with those that show nothing. */
const FIRST = 4;
const STEP = 2;

/** The event's own choice of cards, in its order. Those that nobody can see yet are drawn in quiet moments. */
export function OverviewCards() {
  const places = useDashboard();
  const [count, setCount] = useState(FIRST);
  const isWhole = count >= places.length;
  useEffect(() => (isWhole ? undefined : afterInteractions(() => setCount(former => former + STEP))), [isWhole, count]);
  return places.slice(0, count).map(({key, card, inputs}) => <Card key={key} name={card} inputs={inputs} />);
}

/** Each one hides the cover behind it, so that the scroll view has them as its own children and can hold on to one. */
const Card = memo(function Card({name, inputs}: {name: CardName; inputs: object}) {
  const Content = cards[name]() as ComponentType<object>;
  return (
    <View collapsable={false} style={BackgroundColor(SKColors.grey50)}>
      <Content {...inputs} />
    </View>
  );
});
