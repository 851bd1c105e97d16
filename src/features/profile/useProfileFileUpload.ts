import {useState} from 'react';

import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {showError} from '@/state/operations/showError';
import {type PickedFile, uploadToProfile} from './uploadToProfile';
import {useFieldOfForm} from './useFieldOfForm';

/** Sends picked files into a field of a profile's form. */
export function useProfileFileUpload(item: FormFieldRecord, profileType: string) {
  const {list, handBack} = useFieldOfForm(item, profileType);
  const [isSending, setSending] = useState(false);

  /** Gives the files that could not be sent, or nothing when none was picked. */
  const addFilesTOResponse = async <File extends PickedFile>(picked: readonly File[]): Promise<File[] | undefined> => {
    const {kSelectOneFile, kUploadedSuccessfully} = LanguageText.dynamic;
    const files = picked.filter(({path}) => path);
    if (!files.length) {
      showError(kSelectOneFile);
      return undefined;
    }
    const sent: string[] = [];
    const left: File[] = [];
    setSending(true);
    await Promise.all(
      files.map(async file => {
        const path = await uploadToProfile(file, profileType, item.name);
        if (path) sent.push(path);
        else left.push(file);
      }),
    );
    setSending(false);
    if (sent.length) handBack(held => [...held, ...sent]);
    if (left.length) showError();
    else SKToastMsg.showToast({title: kUploadedSuccessfully, type: 'success'});
    return left;
  };

  /** How many more files the field takes; not a number where it takes none. */
  return {free: Number(item.maxupload) - list.length, isSending, addFilesTOResponse};
}
