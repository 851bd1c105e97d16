/*
 * Checks the upload hook against a fake back end, from the picked file to the answer in the
 * profile's draft. Small components run the hooks and leave their newest results in `upload` and
 * `form`, which the tests read after each act. Picked files are really written to the cache folder
 * first.
 */
import {act, useEffect, useState} from 'react';

import {files} from '@/platform/files';
import {updateCurrentUserInfo} from '@/state/appUser/appUserSlice';
import {store} from '@/state/store';
import {fakeBackEnd, Refusal} from '@/state/testing/fakeBackEnd';
import {draw} from '@/ui/testing/draw';
import {type ProfileFormTabRecord} from './profileForm';
import {type PickedFile} from './uploadToProfile';
import {useProfileDraft} from './useProfileDraft';
import {useProfileFileUpload} from './useProfileFileUpload';

/**
 * One of four places is taken, so three are free at the start.
 */
const item = {key: 'file', id: 'pictures', name: 'galleryimages', maxupload: '4', value: ['morvella/0/first.png']};
const stored = [item];
let upload: ReturnType<typeof useProfileFileUpload>;

let form: ReturnType<typeof useProfileDraft>;

function Editor({profileType}: {profileType: string}) {
  upload = useProfileFileUpload(item, profileType);
  return null;
}

/** The form of a profile, and the screen that it has opened. */
function Screens({profiletype}: Pick<ProfileFormTabRecord, 'profiletype'>) {
  const [isOpen, setOpen] = useState(false);
  form = useProfileDraft({profiletype, id: 1, name: '', form: stored});
  // The editor is drawn only after the form has mounted, because the upload hook hands its paths
  // to a draft that the form's hook must have opened.
  useEffect(() => setOpen(true), []);
  return isOpen && <Editor profileType={profiletype} />;
}

const pick = async (name: string): Promise<PickedFile> => {
  const path = `${files.cachesPath}/${name}.png`;
  await files.writeText(path, name);
  // The full path doubles as the name, so the upload has to cut off the folders and the extension
  // itself.
  return {path, mime: 'image/png', name: path};
};

beforeAll(() => void store.dispatch(updateCurrentUserInfo({appuserid: 2, username: 'Ana', session_token: 't'})));

it('hands back what has arrived, and keeps what has not', async () => {
  const [good, bad] = [await pick('good'), await pick('bad')];
  // Without "files/" the answer begins with "morvella", as the field's stored path does.
  fakeBackEnd(({path}) => (path.includes('bad') ? new Refusal(500, {}) : {path: path.replace('files/', '')}));
  draw(<Screens profiletype="exhibitor" />);
  expect(upload.free).toBe(3);
  // The entry with an empty path is filtered out before sending, so it counts neither as sent nor
  // as left.
  const left = await act(() => upload.addFilesTOResponse([good, {path: '', name: ''}, bad]));
  expect(left).toEqual([bad]);
  expect(upload.free).toBe(2);
  expect(form.answers.pictures.value).toEqual([
    item.value[0],
    expect.stringMatching(/^morvella\/.*\/galleryimages\/good_/),
  ]);
  expect(await act(() => upload.addFilesTOResponse([]))).toBeUndefined();
});

it.each([
  ['personal', 'files/appuser'],
  ['speaker', 'files/speakers'],
  ['sponsor', 'files/sponsors/galleryimages'],
])('sends the files of a %s profile where they belong, with their own names', async (profileType, folder) => {
  const sent = fakeBackEnd(({path}) => ({path}));
  draw(<Editor profileType={profileType} />);
  // The last dot starts the extension and the one inside the name becomes an underscore, hence
  // "2_1" in the path.
  const file = await pick('plan_en 2.1');
  await act(() => upload.addFilesTOResponse([file]));
  expect(sent[0].path).toContain(`/${folder}/plan_en_2_1_`);
});

it('keeps what came into the field while a large file was on its way', async () => {
  const arrivals: (() => void)[] = [];
  fakeBackEnd(({path}) => new Promise(resolve => arrivals.push(() => resolve({path: path.replace('files/', '')}))));
  draw(<Screens profiletype="exhibitor" />);
  const [large, small] = [await pick('large'), await pick('small')];
  await act(async () => {
    const sending = [upload.addFilesTOResponse([large]), upload.addFilesTOResponse([small])];
    // Both requests must be waiting before either is answered; otherwise the second upload could
    // start from a list that already holds the first file.
    while (arrivals.length < 2) await new Promise(resolve => setTimeout(resolve));
    for (const arrive of arrivals) arrive();
    await Promise.all(sending);
  });
  // The stored picture plus both uploads: had either replaced the list it started with, there
  // would be two.
  expect(form.answers.pictures.value).toHaveLength(3);
});
