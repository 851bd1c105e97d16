/*
 * Runs the filter screen in a real navigator over the app's real store and checks what applying,
 * leaving and browsing do to the stored choice. The app is mounted once, and each test opens the
 * filter from the list, presses buttons by their text and then reads the store and the current
 * route. As the store is not reset, choices applied in one test are still there in the next.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {act} from 'react';
import {AppRegistry, Text} from 'react-native';
import {Provider} from 'react-redux';

import {navigationRef} from '@/core/navigation/navigationRef';
import {type CommonScreens} from '@/core/navigation/routes';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {store} from '@/state/store';
import {AppFilter} from './AppFilter';

const Stack = createNativeStackNavigator<ParamListBase>();
/**
 * Matches by the start of the text, as a button may show more after it. Of several matches the
 * last in the document is clicked. Without a match nothing happens, so it is up to the
 * expectations that follow to notice.
 */
const press = (text: string) =>
  act(async () =>
    [...document.querySelectorAll<HTMLElement>('[role=button], [role=checkbox]')]
      .filter(({textContent}) => textContent?.startsWith(text))
      .at(-1)
      ?.click(),
  );
/**
 * Looks only at the first sponsor group, which is the single one set up below.
 */
const chosen = () => store.getState().appTemp.filterList.sponsor[0].data.filter(({selected}) => selected);
const open = (params: CommonScreens['AppFilter']) => act(async () => navigationRef.navigate('AppFilter', params));
const screen = () => navigationRef.getCurrentRoute()?.name;

beforeAll(async () => {
  // Tells React that this environment supports act; without it React warns about updates wrapped
  // in act.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: true});
  const data = ['Gold', 'Silver'].map(value => ({key: value, value}));
  store.dispatch(updateFilter({key: 'sponsor', value: [{order: -1, title: 'Level', data}]}));
  AppRegistry.registerComponent('filter', () => () => (
    <Provider store={store}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Sponsors">{() => <Text>list</Text>}</Stack.Screen>
          <Stack.Screen name="AppFilter" component={AppFilter} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  ));
  const rootTag = document.body.appendChild(document.createElement('div'));
  await act(async () => AppRegistry.runApplication('filter', {rootTag}));
});

// Gold is pressed but left without applying, so the store must stay empty. Finding Silver alone
// after the second visit also shows that the abandoned Gold was not kept in the draft.
it('changes the list only when the choice is applied', async () => {
  await open({type: 'sponsor'});
  await press('Gold');
  await act(async () => navigationRef.goBack());
  expect(chosen()).toEqual([]);

  await open({type: 'sponsor'});
  await press('Silver');
  await press('Apply');
  expect([screen(), chosen()]).toMatchObject(['Sponsors', [{key: 'Silver'}]]);
});

// No attendee group exists when the screen opens. Crew is chosen first, then Boat arrives with the
// lower order, -5 against 1, so the earlier choice has to survive a group that sorts before it.
it('offers groups that arrive while it is open, and applies them with the others', async () => {
  await open({type: 'attendee'});
  const arrive = (order: number, title: string) =>
    act(async () => {
      const data = [{key: title, value: `${title} 1`}];
      store.dispatch(updateFilter({key: 'attendee', value: [{order, title, data}]}));
    });
  await arrive(1, 'Crew');
  await press('Crew 1');
  await arrive(-5, 'Boat');
  await press('Boat 1');
  await press('Apply');
  const {attendee} = store.getState().appTemp.filterList;
  expect(attendee.map(({data}) => data[0].selected)).toEqual([true, true]);
});

// Silver is still chosen from the first test, so finding only Gold shows that the old choice was
// replaced. No Apply is pressed: the choice itself returns to the list.
it('applies the first choice at once when browsing', async () => {
  await open({type: 'sponsor', browseByText: 'Level', selectOnlyOne: true});
  await press('Gold');
  expect([screen(), chosen()]).toMatchObject(['Sponsors', [{key: 'Gold'}]]);
});
