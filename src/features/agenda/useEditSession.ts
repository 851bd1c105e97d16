/*
 * Holds the draft of a session's texts, videos and files, and stores it on confirmation. Saving
 * runs in a fixed order: picked files are uploaded, the schedule is fetched anew, and only the
 * differences from the opened content are patched, so that what others stored meanwhile survives.
 * A failed upload or fetch ends the saving before anything is patched.
 */
import {useState} from 'react';

import {ApiFilesLocationsT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {admit} from '@/core/navigation/routes';
import {type SessionRecord} from '@/core/records/contentRecords';
import {askFirst} from '@/core/ui/askFirst';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {pickDocument} from '@/platform/documentPicker';
import {type PickedDocument} from '@/platform/documentPicker.types';
import {hideKeyboard} from '@/platform/keyboard';
import {useDraft} from '@/state/appDrafts/useDraft';
import {selSessionById} from '@/state/appOther/appOtherSelectors';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {hasLoaded} from '@/state/createOperation';
import {useAppDispatch} from '@/state/hooks';
import {patchSession, type SessionContent} from '@/state/operations/sessionOperations';
import {showNoAnswer} from '@/state/operations/showError';
import {uploadFile} from '@/state/operations/uploads';
import {store} from '@/state/store';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {contentOf, fileSlots, sessionChanges} from './sessionContent';

/**
 * A slot in the content holds the local uri of a picked file until saving; the picked list keeps
 * the name and type that the upload needs.
 */
type SessionDraft = {content: SessionContent; picked: PickedDocument[]};

/** What a session's editor holds until it is saved. */
export function useEditSession(session: SessionRecord) {
  const dispatch = useAppDispatch();
  const {navigate, goBack, isInFront} = useRootNavigation();
  // Kept from the first render, as the base against which both the user's and other people's
  // changes are measured.
  const [opened] = useState(() => contentOf(session));
  const draft = useDraft({
    kind: 'session',
    id: session.sessionid,
    start: (): SessionDraft => ({content: opened, picked: []}),
  });
  const {content, picked} = draft.content;
  const change = (changes: Partial<SessionContent>) => draft.change(held => ({content: {...held.content, ...changes}}));

  const pickFile = async (slot: (typeof fileSlots)[number]) => {
    const file = await pickDocument();
    if (!file) return;
    // A file picked earlier for the same slot stays in the list, but no slot points to it any
    // more.
    draft.change(held => ({content: {...held.content, [slot]: file.uri}, picked: [...held.picked, file]}));
  };

  /** The content with every picked file on the server, or nothing when one could not be sent. */
  const uploadFiles = async (): Promise<SessionContent | undefined> => {
    // The copy leaves the draft with its local uris, so a later attempt can find the picked files
    // again.
    const sent = {...content};
    for (const slot of fileSlots) {
      // Matching by uri skips slots that were left alone and files that were replaced or taken
      // away.
      const file = picked.find(({uri}) => uri === content[slot]);
      if (!file) continue;
      // The prefix ends at the first dot: 'plan.v2.pdf' gives 'plan'.
      const [prefix] = file.name.split('.');
      const path = await uploadFile(file.uri, ApiFilesLocationsT.sessions, ApiFilesLocationsT.files, file.type, prefix);
      if (!path) return undefined;
      sent[slot] = path;
    }
    return sent;
  };

  const readNewest = async () => {
    const {apptabid, sessionid} = session;
    const answer = await dispatch(fetchSchedules({apptabid}));
    // Read straight from the store, because values from the last render would predate the fetch.
    return hasLoaded(answer) ? selSessionById(store.getState(), {id: sessionid, apptabid}) : undefined;
  };

  /** Gives the session as it is then, or tells the user that it could not be saved. */
  const send = async (): Promise<SessionRecord | undefined> => {
    const sent = await uploadFiles();
    const newest = sent && (await readNewest());
    if (!newest) {
      showNoAnswer();
      return undefined;
    }
    const changes = sessionChanges(opened, sent, contentOf(newest));
    // Without any change there is nothing to patch, and that counts as saved.
    const isSaved = !Object.keys(changes).length || (await patchSession(session.sessionid, changes));
    // If only the second fetch fails, the saved session is put together from the record at hand
    // and the changes.
    return isSaved ? ((await readNewest()) ?? {...session, ...changes}) : undefined;
  };

  const save = async () => {
    hideKeyboard();
    const saved = await draft.send(content, send);
    if (!saved) return undefined;
    SKToastMsg.showToast({title: LanguageText.dynamic.kUpdatedSuccessfully, type: 'success'});
    // The user can have gone on to another screen meanwhile, which then stays.
    if (!isInFront()) return goBack();
    // With pop, a details screen already in the stack is returned to with the saved session
    // instead of a second one being opened.
    return navigate('ScheduleDetails', admit({session: saved}), {pop: true});
  };

  const confirm = () => {
    const {kConfirm, kEnsureCorrectInfo, kContinueText} = LanguageText.dynamic;
    askFirst({title: kConfirm, subtitle: kEnsureCorrectInfo, primary: kContinueText}, save);
  };
  return {content, change, picked, pickFile, isSaving: draft.isSending, confirm};
}
