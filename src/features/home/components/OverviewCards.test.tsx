/*
 * Checks that an error while drawing costs the dashboard only the smallest piece around it, and
 * that new content brings the piece back. Two of the app's own cards are replaced by components
 * that throw while the store lacks what they read. The steps share one store and build on each
 * other, so their order matters.
 */
import {act} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {recordedReports} from '@/platform/crashReports.web';
import {updateEventInitInfo} from '@/state/appEvent/appEventSlice';
import {updateOtherInitInfo} from '@/state/appOther/appOtherSlice';
import {eventDictionary} from '@/state/dictionaries/eventDictionary';
import {useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {draw} from '@/ui/testing/draw';
import {ownCards} from '../cards';
import {OverviewCards} from './OverviewCards';

/** Two rows of the event's news, of which the first has no title. */
function News() {
  const news = useAppSelector(state => state.appOther.newsList[7]);
  return <RecyclingList data={news} renderItem={({item}) => <>{item.newstitle.toUpperCase()}</>} />;
}

/**
 * Throws while the list of speakers is empty, because its first entry is then undefined.
 */
const Speakers = () => useAppSelector(state => state.appOther.speakerList)[0].firstname;

it('loses to an error only the card or the row that it happens in, until there is other content', () => {
  // React and the boundaries write caught errors to the console; the mocks keep these expected
  // ones out of the test's output.
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(ownCards, 'about').mockReturnValue(() => <News />);
  jest.spyOn(ownCards, 'ads').mockReturnValue(() => <Speakers />);
  // The order of the layout is the order of the expected text: first the ads card, then the rows
  // of the about card.
  const overview_settings = JSON.stringify({layout: ['ads', 'about']});
  store.dispatch(
    updateEventInitInfo({eventinfo: eventDictionary({eventid: 1, eventsettings_by_eventid: [{overview_settings}]})}),
  );
  store.dispatch(updateOtherInitInfo({news: {7: [{newsid: 1}, {newsid: 2, newstitle: 'Tide'}] as never}}));

  const {kSomethingWentWrongMsg: failed} = LanguageText.dynamic;
  const dashboard = draw(<OverviewCards />, {onMove: () => undefined});
  expect(dashboard.textContent).toBe(`${failed}${failed}TIDE`);
  expect(recordedReports).toMatchObject([
    {title: 'The card ads 0 could not be drawn'},
    {title: 'A row could not be drawn'},
  ]);

  // Speakers mend the ads card alone. The news has not changed, so its first row still shows the
  // failure.
  act(() => void store.dispatch(updateOtherInitInfo({speakers: [{speakerid: 1, firstname: 'Ada'}]})));
  expect(dashboard.textContent).toBe(`Ada${failed}TIDE`);
  // The new list replaces both rows, so the failure and TIDE go away together.
  act(() => void store.dispatch(updateOtherInitInfo({news: {7: [{newsid: 1, newstitle: 'Ebb'}] as never}})));
  expect(dashboard.textContent).toBe('AdaEBB');
});
