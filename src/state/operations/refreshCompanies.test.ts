/*
 * Feeds rows with gaps to `fetchExhibitors` and `fetchSponsors` and reads back what reached the
 * database. It is emptied before each test, so the rows found come from the refresh itself.
 */
import {openRealmInstance} from '@/core/storage/database';
import {findRows} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {preparePlatform} from '@/platform/prepare';
import {fakeBackEnd} from '@/state/testing/fakeBackEnd';
import {fetchExhibitors, fetchSponsors} from './refreshCompanies';

beforeAll(preparePlatform);
beforeEach(() => openRealmInstance().deleteAll());

it('takes in all but the spoilt rows of a refresh, also those without what has a usual value', async () => {
  const exhibitors = [
    {exhibitorid: 1, name: null},
    {exhibitorid: 2, name: 'Rope', featured: null, displayorder: null},
  ];
  fakeBackEnd(() => ({resource: exhibitors}));
  await fetchExhibitors();
  // Row 1 has no name and is dropped without spoiling the rest. Row 2 is kept, with null
  // `featured` read as false and null `displayorder` as 100000. The array match also checks the
  // length, so an extra row would fail.
  expect(findRows(ExhibitorModel)).toMatchObject([{exhibitorid: 2, featured: false, displayorder: 100000}]);

  const sponsors = [{sponsorid: 1}, {sponsorid: 2, name: 'Tide', categoryid: null, featured: null}];
  fakeBackEnd(() => ({resource: sponsors}));
  await fetchSponsors();
  expect(findRows(SponsorModel)).toMatchObject([{sponsorid: 2, featured: false, categoryid: 0}]);
});
