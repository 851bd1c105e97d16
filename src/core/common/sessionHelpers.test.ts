/*
 * Feeds one session with gaps through the three list helpers and checks what is left out and in
 * which order.
 */
import * as helpers from './sessionHelpers';

it('lists what a session carries', () => {
  const interests = [1, 2, 3].map(interestid => ({interestid, interest: `Topic ${interestid}`}));
  const session = {
    videolink: '',
    additionalvideo1: 'b',
    additionalvideo4: 'e',
    restrictstarttime1: 1,
    restrictstarttime2: 0,
    restrictstarttime5: 1,
    tags: '3, 9,1,3',
    file1: 'x',
    file2: '',
    file3: null as unknown as undefined,
    file5: 'y',
  } as const;
  // The first video is empty, so its lock of 1 must not slip to the next one, whose own lock is 0.
  expect(helpers.arrSessionVideos(session)).toEqual([
    {videourl: 'b', videokey: 'additionalvideo1', restrictstarttime: false},
    {videourl: 'e', videokey: 'additionalvideo4', restrictstarttime: 1},
  ]);
  // The unknown 9 is dropped, while the repeated 3 stays.
  expect(helpers.arrSessionTags(session, interests).map(tag => tag.interestid)).toEqual([3, 1, 3]);
  expect(helpers.arrSessionFiles(session)).toEqual(['x', '', 'y']);
});
