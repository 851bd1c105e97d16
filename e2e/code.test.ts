import {filmScreen} from './support/filmCode';
import {closeBrowser, openPhone, type Phone} from './support/openPhone';

let phone: Phone;

afterEach(() => phone.close());

const openScanner = () => phone.tap(phone.page.getByRole('tab', {name: 'Scan', exact: true}));

it('shows a code in the dark and without a network that the scanner of another phone reads', async () => {
  phone = await openPhone({context: {colorScheme: 'dark'}});
  await phone.signIn('sam');
  await phone.connect(false);
  await openScanner();
  await phone.tap('kMyQR');
  const card = phone.page.getByText('Personal QR Code', {exact: true}).locator('..');
  const film = await filmScreen(phone.page, card.locator('svg rect'));
  await phone.close();
  // A browser keeps the film with which it was started.
  await closeBrowser();

  phone = await openPhone({film});
  await phone.signIn('ana');
  await openScanner();
  await phone.see(phone.page.getByText('Old wood, new boats. Ask me about larch.', {exact: true}));
});
