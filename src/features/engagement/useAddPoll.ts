/*
 * Holds the draft of a new poll for a session, checks it, uploads its pictures and saves it. The
 * draft is changed through the functions that useAddPoll returns; save first looks for a fault and
 * then sends the content through createOnce. That gets newPoll, which knows how to create a poll,
 * how to fetch the recent ones and how to tell whether one of them is the poll that was sent.
 */
import {Common} from '@/core/common/Common';
import {ApiFilesLocationsT, ApiResourcesT} from '@/core/http/resources';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type PollRecord} from '@/core/records/socialRecords';
import {Hud} from '@/core/ui/Hud';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {createOnce, type NewThing} from '@/state/appDrafts/createOnce';
import {useDraft} from '@/state/appDrafts/useDraft';
import {addPoll, fetchSessionPolls} from '@/state/operations/pollOperations';
import {areUploadsOf} from '@/state/operations/sentFiles';
import {showError} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {type PickedMediaRecord} from '@/ui/media/showImagePicker';
import {arrOptions} from './pollOptions';

/**
 * As many as the option fields that arrOptions reads from a saved poll.
 */
const PLACES = 10;

type PollDraft = {
  question: string;
  options: string[];
  images: (PickedMediaRecord | undefined)[];
  isMultiple: boolean;
  showresult: boolean;
};
type NewPoll = PollDraft & {sessionid: number};

/**
 * Gives a new list and leaves the old one as it was; a place outside the list changes nothing.
 */
const replaced = <Item>(list: Item[], place: number, value: Item) =>
  list.map((held, index) => (index === place ? value : held));

/** What is wrong with a poll that is to be saved, if anything. */
export function faultOf({question, options}: Pick<PollDraft, 'question' | 'options'>): string | undefined {
  const {kEnterQuestion, kPollOptionsRequired, kPollOptionsSame} = LanguageText.dynamic;
  // The checks run in this order and the first fault wins, so the user is told of one at a time.
  if (!Common.isHavingContent(question)) return kEnterQuestion;
  if (!options.slice(0, 2).every(Common.isHavingContent)) return kPollOptionsRequired;
  const written = options.filter(Common.isHavingContent);
  // A set drops repeats, so A, B, A has three texts but a set of two. The comparison is exact,
  // including case and blanks at the ends.
  return new Set(written).size < written.length ? kPollOptionsSame : undefined;
}

/** The pictures' paths, or nothing when one could not be sent. */
async function sendImages(images: PollDraft['images']): Promise<(string | undefined)[] | undefined> {
  // Has one entry for each place, undefined where there is no picture, so that a path keeps the
  // index of its option.
  const paths: (string | undefined)[] = [];
  const total = images.filter(Boolean).length;
  for (const image of images) {
    // Counts pictures, not places: with pictures at places 1 and 4, the one at place 4 is
    // announced as 2/2.
    const sent = paths.filter(Boolean).length;
    if (image) Hud.showHud(fillText(LanguageText.dynamic.kUploading_n_images, {COUNT: `${sent + 1}/${total}`}));
    const {others} = ApiFilesLocationsT;
    const path = image && (await uploadFile(image.path, others, ApiResourcesT.images, image.mime, 'PO_', 'none'));
    // An empty path means a failed upload, whereas undefined only means that there was no picture.
    // The first failure ends the loop.
    if (path === '') return undefined;
    paths.push(path);
  }
  return paths;
}

const newPoll: NewThing<NewPoll, PollRecord, true> = {
  async create({sessionid, question, options, images, isMultiple, showresult}) {
    const {kUploadFailed, kAccessDenied, kAccessDeniedDesc} = LanguageText.dynamic;
    const paths = await sendImages(images);
    // A poll can't be changed later, so none goes out without a picture that belongs to it.
    if (!paths) {
      showError(kUploadFailed);
      return undefined;
    }
    Hud.showHud();
    // Blank texts become undefined but aren't removed, or later options would slip away from their
    // pictures.
    const texts = options.map(text => (Common.isHavingContent(text) ? text : undefined));
    if (await addPoll(isMultiple, showresult, sessionid, question, texts, paths)) return true;
    SKToastMsg.showToast({title: kAccessDenied, subtitle: kAccessDeniedDesc, type: 'error'});
    return undefined;
  },
  async fetchSince({sessionid}, since) {
    // A poll without a creation time is given the limit itself and so is kept. When the fetch
    // gives nothing, the result is undefined and not an empty list.
    return (await fetchSessionPolls(sessionid))?.filter(({createdon = since}) => createdon >= since);
  },
  isSame(poll, {question, options, images, isMultiple, showresult}) {
    const held = arrOptions(poll);
    // Pairs each text with its picture before the blank ones are dropped; afterwards the index
    // would no longer fit the list of pictures.
    const written = options
      .map((title, place) => ({title, image: images[place]?.path}))
      .filter(({title}) => Common.isHavingContent(title));
    // The lengths are compared first, so that every place in the saved poll has a counterpart in
    // the draft. A picture has a different path once it is uploaded, so areUploadsOf compares
    // them.
    return (
      poll.question === question &&
      (poll.polltype === 'checkbox') === isMultiple &&
      !!poll.showresult === showresult &&
      held.length === written.length &&
      held.every(
        ({title, image}, place) => title === written[place].title && areUploadsOf([image], [written[place].image]),
      )
    );
  },
};

/**
 * Makes new lists on each call. Both have the same length, and an index stands for the same option
 * in each.
 */
const blankPoll = (): PollDraft => ({
  question: '',
  options: Array.from({length: PLACES}, () => ''),
  images: Array.from({length: PLACES}, () => undefined),
  isMultiple: false,
  showresult: false,
});

/** A new poll until it is saved. */
export function useAddPoll(sessionid: number, onSaved: () => void) {
  const draft = useDraft({kind: 'poll', id: sessionid, start: blankPoll, thing: newPoll});
  const {content, isReady, change} = draft;

  const save = async () => {
    // Comes before anything is sent, so a faulty poll uploads no pictures.
    const fault = faultOf(content);
    if (fault) return showError(fault);
    const isSaved = await draft.send({...content, sessionid}, (...sent) => createOnce(newPoll, ...sent));
    // Null is kept apart from other results without success: the progress display isn't touched
    // and onSaved isn't called.
    if (isSaved === null) return undefined;
    // Creating the poll leaves the progress display up whether it succeeds or not, so it is taken
    // down here for both.
    Hud.hideHud();
    return isSaved && onSaved();
  };
  return {
    draft: content,
    isReady,
    // Takes some of the draft's fields, while the two setters below it replace a single place in a
    // list.
    change: (changes: Partial<PollDraft>) => change(() => changes),
    setOption: (place: number, text: string) => change(({options}) => ({options: replaced(options, place, text)})),
    setImage: (place: number, image?: PickedMediaRecord) =>
      change(({images}) => ({images: replaced(images, place, image)})),
    save,
  };
}
