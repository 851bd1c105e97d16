/*
 * Checks how server paths become addresses and how downloads become local files. The address cases
 * need only the configured servers, while the download cases replace fetch with one whose replies
 * wait until the test calls `end`, so that a transfer can be looked at halfway.
 */
import {getHashedFilePath} from '@/core/common/fileHelpers';
import {pause} from '@/core/common/pause';
import {APP_CONFIGS, NETWORK_EXTRA_HEADERS, SERVER_URLS} from '@/core/constants/appConstants';
import {files} from '@/platform/files';
import {NetworkAPI} from './NetworkAPI';

const {downloadFile, getFilePath, getImagePath, getVideoPath, getVideoThumbPath} = NetworkAPI;
const kPhoto = 'morvella/7/a/b.png';

// The table below calls the address functions while the file loads, before a hook would run, so
// the servers must be set here.
Object.assign(SERVER_URLS, {api: 'https://api.test/', file: 'https://files.test/'});
beforeAll(() => files.makeFolder(APP_CONFIGS.mainPath));

// Ratio 70 changes only the last segment, from b.png to thumb70_b.png; 100 is not below 100 and
// keeps the path.
it.each([
  ['a file', getFilePath(kPhoto), `https://files.test/${kPhoto}`],
  ['a file whose path ends in "/"', getFilePath('/a/b/'), 'https://files.test/a/b'],
  [
    'a file with a sign in its name',
    getFilePath('morvella/7/Plan #2.pdf'),
    'https://files.test/morvella/7/Plan %232.pdf',
  ],
  ['a smaller copy', getFilePath(kPhoto, 70), 'https://files.test/morvella/7/a/thumb70_b.png'],
  ['an image, small unless asked otherwise', getImagePath(kPhoto), 'https://files.test/morvella/7/a/thumb30_b.png'],
  ['a whole image', getImagePath(kPhoto, 100), `https://files.test/${kPhoto}`],
  ['an image of this device', getImagePath('file:///x/b.png'), 'file:///x/b.png'],
  ['a complete address', getFilePath('https://x.test/b.png'), 'https://x.test/b.png'],
  ['a video', getVideoPath('morvella/7/v.mp4'), 'https://files.test/morvella/7/v.mp4'],
  ["a video's still image", getVideoThumbPath('morvella/7/v.mp4'), 'https://files.test/morvella/7/v.mp4.jpg'],
  ['nothing', getImagePath(''), undefined],
])('gives the address of %s', (_case, address, uri) => expect(address?.uri).toBe(uri));

it('writes its credentials into the links that need them, as plain values', () => {
  NETWORK_EXTRA_HEADERS['X-DreamFactory-Api-Key'] = 'k&y';
  NetworkAPI.userAccess.sessionToken = 't=1';
  const {uri} = NetworkAPI.generatePKPassFilePath(5);
  // Unencoded, the & in k&y would end the key after its first letter.
  expect(uri).toBe('https://api.test/createpass/android/5?api_key=k%26y&session_token=t%3D1');
});

describe('a download', () => {
  const fetched = jest.fn();
  /** Ends the running transfers with this status. */
  let end: (status: number) => void;
  // A settled promise stays settled, so `end` may be called before the download starts or while it
  // runs.
  beforeEach(() => {
    const ended = new Promise<number>(resolve => (end = resolve));
    fetched.mockReset().mockImplementation(async () => ({status: await ended, blob: async () => new Blob(['whole'])}));
    Object.assign(globalThis, {fetch: fetched});
  });

  it('is shared by its callers and shows its file only when it is whole', async () => {
    const calls = [downloadFile(kPhoto), downloadFile(kPhoto)];
    const target = getHashedFilePath(kPhoto)!;
    await pause(10);
    // The data goes to a draft name first, so the target stays absent while the transfer hangs.
    expect(await files.exists(target)).toBe(false);
    end(200);
    expect(await Promise.all(calls)).toEqual([{uri: target}, {uri: target}]);
    // The shared run is over by now, so the stored file answers this call and the count of fetches
    // stays at one.
    expect(await downloadFile(kPhoto)).toEqual({uri: target});
    expect(fetched).toHaveBeenCalledTimes(1);
    expect(await files.readText(target)).toBe('whole');
  });

  it('leaves nothing behind when the server refuses, and tries again the next time', async () => {
    end(404);
    const before = await files.list(APP_CONFIGS.mainPath);
    expect(await downloadFile('morvella/7/none.pdf.enc')).toBeUndefined();
    expect(await downloadFile('morvella/7/none.pdf.enc')).toBeUndefined();
    // A failed run is not remembered, so both calls reach the server. The query holds the
    // credentials and is cut off before comparing.
    expect(fetched.mock.calls.map(([url]) => url.split('?')[0])).toEqual(
      Array(2).fill('https://api.test/download_enc/morvella/7/none.pdf.enc'),
    );
    expect(await files.list(APP_CONFIGS.mainPath)).toEqual(before);
  });

  it.each(['../x.ttf', 'a/b.ttf', 'a\\b', '..'])('refuses the name %s', async name => {
    // With the reply already released, a name that got through would fail the expectation instead
    // of hanging.
    end(200);
    expect(await downloadFile(kPhoto, name)).toBeUndefined();
    expect(fetched).not.toHaveBeenCalled();
  });

  it('replaces a named file when it is told to load anew', async () => {
    end(200);
    const target = {uri: `file://${APP_CONFIGS.mainPath}font.ttf`};
    await files.writeText(target.uri, 'old');
    expect(await NetworkAPI.isFileDownloaded(kPhoto, 'font.ttf')).toBe(true);
    // Without `reload` the stored 'old' would be kept and nothing fetched.
    expect(await downloadFile(kPhoto, 'font.ttf', {reload: true})).toEqual(target);
    expect(await files.readText(target.uri)).toBe('whole');
  });
});
