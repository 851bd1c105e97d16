import {closeBrowser} from './openPhone';

jest.setTimeout(120_000);

// The demo server prints every mail.
beforeAll(() => void jest.spyOn(console, 'log').mockImplementation());

afterAll(closeBrowser);
