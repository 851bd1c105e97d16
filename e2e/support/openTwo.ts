import {openPhone, type Phone} from './openPhone';

/** Two people with the demo event open at the same server. */
export async function openTwo(
  first: string,
  second: string,
  options?: Parameters<typeof openPhone>[0],
): Promise<[Phone, Phone]> {
  // The demo server reports the replies that break off.
  jest.spyOn(console, 'error').mockImplementation();
  const phone = await openPhone(options);
  await phone.signIn(first);
  const other = await phone.openAnother();
  await other.signIn(second);
  return [phone, other];
}

/** The server ends with the first phone, which is therefore closed last. */
export async function closeTwo(first: Phone, second: Phone): Promise<void> {
  await second.close();
  await first.close();
}
