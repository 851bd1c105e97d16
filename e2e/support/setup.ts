import {closeBrowser} from './openPhone';

// For journeys that never end; each of their steps has a limit of its own.
jest.setTimeout(600_000);

// The demo server prints every mail.
beforeAll(() => void jest.spyOn(console, 'log').mockImplementation());

afterAll(closeBrowser);
