/*
 * Checks that openScanned answers an already scanned code with exactly one reaction: companies and
 * sessions open again, people only get a message.
 */
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {registerSessionOpener} from '@/ui/navigation/sessionOpener';
import {openScanned} from './openScanned';

/**
 * The session opener, events, navigation and toasts all report to this one mock, so an extra
 * reaction would show too.
 */
const opened = jest.fn();
registerSessionOpener(id => opened('session', id));
jest.spyOn(Events, 'trigger').mockImplementation((name, id) => opened(name, id));
jest.spyOn(NavigationUtil, 'navigate').mockImplementation((...target) => opened(...target));
jest.spyOn(SKToastMsg, 'showToast').mockImplementation(({title}) => opened('message', title));

it.each([
  ['session', ['session', 42]],
  ['exhibitor', [EventNames.OpenExhibitorProfile, 42]],
  ['sponsor', ['SponsorDetails', {id: 42}]],
  ['appuser', ['message', 'This user is already added to your contact list.']],
])('answers the second scan of the same code: %s', (type, answer) => {
  // The mock is shared by the cases, so earlier calls must go.
  opened.mockClear();
  openScanned({failed_id: 42, type, code: 'already_scanned'});
  expect(opened.mock.calls).toEqual([answer]);
});
