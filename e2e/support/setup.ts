import {closeBrowser} from './openPhone';

jest.setTimeout(120_000);

afterAll(closeBrowser);
