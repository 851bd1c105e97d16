import {useRef, useState} from 'react';

import {Common} from '@/core/common/Common';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {Hud} from '@/core/ui/Hud';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {addPoll, fetchSessionPolls} from '@/state/operations/pollOperations';
import {showError} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {type PickedMediaRecord} from '@/ui/media/showImagePicker';
import {arrOptions} from './pollOptions';

const PLACES = 10;

/** A picked picture, and once it was sent its path on the server. */
type OptionImage = PickedMediaRecord & {serverPath?: string};

type PollDraft = {
  question: string;
  options: string[];
  images: (OptionImage | undefined)[];
  isMultiple: boolean;
  showresult: boolean;
};

const replaced = <Item>(list: Item[], place: number, value: Item) =>
  list.map((held, index) => (index === place ? value : held));

/** What is wrong with a poll that is to be saved, if anything. */
export function faultOf({question, options}: Pick<PollDraft, 'question' | 'options'>): string | undefined {
  const {kEnterQuestion, kPollOptionsRequired, kPollOptionsSame} = LanguageText.dynamic;
  if (!Common.isHavingContent(question)) return kEnterQuestion;
  if (!options.slice(0, 2).every(Common.isHavingContent)) return kPollOptionsRequired;
  const written = options.filter(Common.isHavingContent);
  return new Set(written).size < written.length ? kPollOptionsSame : undefined;
}

/** The back end can have taken a poll though its answer was lost. Nothing when it can't be asked about that. */
async function isThere(sessionid: number, {question, options}: PollDraft): Promise<boolean | undefined> {
  const written = options.filter(Common.isHavingContent).join();
  const polls = await fetchSessionPolls(sessionid);
  return polls?.some(
    poll =>
      poll.question === question &&
      arrOptions(poll)
        .map(({title}) => title)
        .join() === written,
  );
}

/** A new poll until it is saved. */
export function useAddPoll(sessionid: number, onSaved: () => void) {
  const [draft, setDraft] = useState<PollDraft>(() => ({
    question: '',
    options: Array.from({length: PLACES}, () => ''),
    images: Array.from({length: PLACES}, () => undefined),
    isMultiple: false,
    showresult: false,
  }));
  const {runAlone} = useOneAtATime();
  const hasFailed = useRef(false);
  const change = (changes: Partial<PollDraft>) => setDraft(held => ({...held, ...changes}));
  const setOption = (place: number, text: string) =>
    setDraft(held => ({...held, options: replaced(held.options, place, text)}));
  const setImage = (place: number, image?: OptionImage) =>
    setDraft(held => ({...held, images: replaced(held.images, place, image)}));

  /** The pictures' paths, or nothing when one could not be sent. Those that were sent before are not sent again. */
  const sendImages = async (): Promise<(string | undefined)[] | undefined> => {
    const paths = draft.images.map(image => image?.serverPath);
    const total = draft.images.filter(Boolean).length;
    let running = 0;
    for (const [place, image] of draft.images.entries()) {
      if (!image) continue;
      running += 1;
      if (image.serverPath) continue;
      Hud.showHud(fillText(LanguageText.dynamic.kUploading_n_images, {COUNT: `${running}/${total}`}));
      const {others} = ApiFilesLocationsT;
      const path = await uploadFile(image.path, others, ApiResourcesT.images, image.mime, 'PO_', 'none');
      if (!path) return undefined;
      setImage(place, {...image, serverPath: path});
      paths[place] = path;
    }
    return paths;
  };

  const save = async () => {
    const fault = faultOf(draft);
    if (fault) return showError(fault);
    const {isMultiple, showresult, question, options} = draft;
    const {kUploadFailed, kAccessDenied, kAccessDeniedDesc} = LanguageText.dynamic;
    const paths = await sendImages();
    if (paths) Hud.showHud();
    const texts = options.map(text => (Common.isHavingContent(text) ? text : undefined));
    const wasSaved = hasFailed.current ? await isThere(sessionid, draft) : false;
    const isSaved =
      paths &&
      wasSaved !== undefined &&
      (wasSaved || (await addPoll(isMultiple, showresult, sessionid, question, texts, paths)));
    hasFailed.current = !isSaved;
    Hud.hideHud();
    if (isSaved) return onSaved();
    // A poll can't be changed later, so none goes out without a picture that belongs to it.
    if (!paths) return showError(kUploadFailed);
    return SKToastMsg.showToast({title: kAccessDenied, subtitle: kAccessDeniedDesc, type: 'error'});
  };
  return {draft, change, setOption, setImage, save: () => runAlone(save)};
}
