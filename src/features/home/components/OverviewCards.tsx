import {type ComponentType} from 'react';

import {cards} from '../cards';
import {useDashboard} from '../useDashboard';

/** The event's own choice of cards, in its order. */
export function OverviewCards() {
  return useDashboard().map(({key, card, inputs}) => {
    const Card = cards[card]() as ComponentType<object>;
    return <Card key={key} {...inputs} />;
  });
}
