/*
 * Runs the file functions against the browser's store, as the expected "blob:" addresses show, and
 * checks paths, moves, drawing addresses, downloads and forms. Every test works in one folder that
 * is made before it and removed with its content afterwards, so no file is carried over to the
 * next.
 */
import {files, localSource} from './files';
import {appendFile} from './formFile';

const folder = `${files.documentsPath}/test`;

beforeEach(() => files.makeFolder(folder));
afterEach(() => files.remove(folder));

it('takes the same file with and without "file://" and with a stamp', async () => {
  await files.writeText(`file://${folder}/a.txt`, 'Olá');
  expect(await files.readText(`${folder}/a.txt`)).toBe('Olá');
  expect(await files.exists(`file://${folder}/a.txt?t=1700000000000`)).toBe(true);
  // "Olá" is four bytes in UTF-8, 4F 6C C3 A1, which shows that the text isn't stored one byte per
  // letter.
  expect(await files.readBase64(`${folder}/a.txt`)).toBe('T2zDoQ==');
});

it('replaces the target of a move and lists only the folder itself', async () => {
  await files.makeFolder(`${folder}/inner`);
  // "AAEC" stands for the bytes 0, 1 and 2.
  await files.writeBase64(`${folder}/inner/b.png`, 'AAEC');
  await files.writeText(`${folder}/a.png`, 'old');
  await files.move(`${folder}/inner/b.png`, `${folder}/a.png`);
  expect(await files.readBase64(`${folder}/a.png`)).toBe('AAEC');
  // The order is that of creation: the inner folder came first, and a replaced file keeps its
  // place.
  expect(await files.list(folder)).toEqual([`${folder}/inner`, `${folder}/a.png`]);
  expect(await files.list(`${folder}/inner`)).toEqual([]);
});

it('gives a replaced file a new address to draw', async () => {
  await files.writeText(`${folder}/a.png`, 'one');
  const first = localSource(`file://${folder}/a.png`);
  expect(first).toMatch(/^blob:/);
  expect(localSource(`file://${folder}/a.png`)).toBe(first);
  await files.writeText(`${folder}/a.png`, 'two');
  // A view that compares addresses would go on showing the old picture if the address stayed the
  // same.
  expect(localSource(`file://${folder}/a.png`)).not.toBe(first);
});

it('keeps a download only when the server had the file', async () => {
  // The 404 reply has a body too, so the list below proves that it was dropped.
  const reply = (status: number) => ({status, blob: async () => new Blob(['page'])}) as Response;
  window.fetch = async url => reply(url === 'https://x/a' ? 200 : 404);
  expect(await files.download('https://x/a', `${folder}/a.txt`)).toBe(200);
  expect(await files.download('https://x/b', `${folder}/b.txt`)).toBe(404);
  expect(await files.list(folder)).toEqual([`${folder}/a.txt`]);
});

it('puts the content of a file into a form, and refuses a missing one', async () => {
  await files.writeText(`${folder}/a.csv`, 'a;b');
  const form = new FormData();
  await appendFile(form, 'files', {uri: `file://${folder}/a.csv`, type: 'text/csv', filename: 'list.csv'});
  // What a form gives back for a blob with a name is a File, so name, type and content can be
  // checked together.
  const sent = form.get('files') as File;
  expect([sent.name, sent.type, await sent.text()]).toEqual(['list.csv', 'text/csv', 'a;b']);
  const missing = {uri: `file://${folder}/none.csv`, type: 'text/csv', filename: 'none.csv'};
  await expect(appendFile(form, 'files', missing)).rejects.toThrow();
});
