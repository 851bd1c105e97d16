import {useState} from 'react';

import {ApiFilesLocationsT} from '@/core/http/resources';
import {LanguageText} from '@/core/language/LanguageText';
import {type SessionRecord} from '@/core/records/contentRecords';
import {onPrimary, showAlert} from '@/core/ui/showAlert';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {pickDocuments} from '@/platform/documentPicker';
import {type PickedDocument} from '@/platform/documentPicker.types';
import {hideKeyboard} from '@/platform/keyboard';
import {fetchSchedules} from '@/state/appOther/appOtherThunks';
import {useAppDispatch} from '@/state/hooks';
import {patchSession, type SessionContent} from '@/state/operations/sessionOperations';
import {uploadFile} from '@/state/operations/uploads';
import {currentStay, isCurrentStay} from '@/state/stay';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

export const videoSlots = [
  'videolink',
  'additionalvideo1',
  'additionalvideo2',
  'additionalvideo3',
  'additionalvideo4',
] as const;
export const fileSlots = ['file1', 'file2', 'file3', 'file4', 'file5'] as const;

function contentOf(session: SessionRecord): SessionContent {
  const {title, description} = session;
  const slots = [...videoSlots, ...fileSlots].map(slot => [slot, session[slot]] as const);
  return {title, description, ...Object.fromEntries(slots)};
}

/** What a session's editor holds until it is saved. */
export function useEditSession(session: SessionRecord) {
  const dispatch = useAppDispatch();
  const {navigate, goBack, isInFront} = useRootNavigation();
  const [content, setContent] = useState(() => contentOf(session));
  const [picked, setPicked] = useState<PickedDocument[]>([]);
  const [isSaving, setSaving] = useState(false);
  const change = (changes: Partial<SessionContent>) => setContent(held => ({...held, ...changes}));

  const pickFile = async (slot: (typeof fileSlots)[number]) => {
    const [file] = await pickDocuments();
    if (!file) return;
    setPicked(held => [...held, file]);
    change({[slot]: file.uri});
  };

  /** The content with every picked file on the server, or nothing when one could not be sent. */
  const uploadFiles = async (): Promise<SessionContent | undefined> => {
    let sent = content;
    for (const slot of fileSlots) {
      const file = picked.find(({uri}) => uri === content[slot]);
      if (!file) continue;
      const [prefix] = file.name.split('.');
      const path = await uploadFile(file.uri, ApiFilesLocationsT.sessions, ApiFilesLocationsT.files, file.type, prefix);
      if (!path) return undefined;
      // Kept at once, so that a further try sends only what is missing.
      change({[slot]: path});
      sent = {...sent, [slot]: path};
    }
    return sent;
  };

  const save = async () => {
    const stay = currentStay();
    hideKeyboard();
    setSaving(true);
    const sent = await uploadFiles();
    const isSaved = sent !== undefined && (await patchSession(session.sessionid, sent));
    if (!isCurrentStay(stay)) return;
    const {kUpdatedSuccessfully, kSomethingWentWrongMsg} = LanguageText.dynamic;
    if (!isSaved) {
      setSaving(false);
      return SKToastMsg.showToast({title: kSomethingWentWrongMsg, type: 'error'});
    }
    await dispatch(fetchSchedules({apptabid: session.apptabid}));
    if (!isCurrentStay(stay)) return;
    SKToastMsg.showToast({title: kUpdatedSuccessfully, type: 'success'});
    // The user can have gone on to another screen meanwhile, which then stays.
    if (!isInFront()) return goBack();
    return navigate('ScheduleDetails', {session: {...session, ...sent}}, {pop: true});
  };

  const confirm = () => {
    const {kConfirm, kEnsureCorrectInfo, kContinueText, kCancel} = LanguageText.dynamic;
    showAlert(
      {
        title: kConfirm,
        subtitle: kEnsureCorrectInfo,
        primary: kContinueText,
        secondary: kCancel,
        onPress: onPrimary(() => void save()),
      },
      true,
    );
  };
  return {content, change, picked, pickFile, isSaving, confirm};
}
