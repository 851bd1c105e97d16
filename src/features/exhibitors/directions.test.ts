/*
 * Checks the link that actionOpenMap opens on each kind of phone. The platform flag, the check for
 * a second map app and the chooser are replaced, so nothing leaves the test.
 */
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import * as alerts from '@/core/ui/showAlert';
import * as addresses from '@/platform/openAddress';
import {actionOpenMap} from './directions';

const hotel = {title: 'Hotel', latitude: 38.7031, longitude: -9.1756, address: 'Bridge road 12, Lisbon, 1350-352'};
/**
 * Only the address is encoded; the comma between the coordinates has to stay as it is.
 */
const query = '38.7031,-9.1756?q=Bridge%20road%2012%2C%20Lisbon%2C%201350-352';

afterEach(() => jest.restoreAllMocks());

it.each([
  ['an Android phone', true, false, `geo:${query}`],
  ['a phone with one map app', false, false, `map://${query}`],
  [
    'a phone with two, where the second is chosen',
    false,
    true,
    'comgooglemapsurl://maps.google.com/?q=@38.7031,-9.1756&f=d&daddr=Bridge%20road%2012%2C%20Lisbon%2C%201350-352',
  ],
])('hands a place over on %s', async (_case, isAndroid, hasSecondApp, link) => {
  jest.replaceProperty(APP_CONFIGS, 'isAndroid', isAndroid);
  jest.spyOn(addresses, 'canOpenAddress').mockResolvedValue(hasSecondApp);
  // Answers the chooser at once with its second button.
  jest.spyOn(alerts, 'showAlert').mockImplementation(({onPress}) => onPress?.('secondary'));
  const open = jest.spyOn(NavigationUtil, 'openURL').mockResolvedValue(true);
  await actionOpenMap(hotel);
  // Comparing all calls also proves that exactly one link was opened.
  expect(open.mock.calls).toEqual([[link]]);
});
