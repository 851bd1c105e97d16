/*
 * Lists the file paths in a field's value, answers a deletion with the remaining paths and offers
 * an add button while there is room under maxupload. A read-only field keeps its list but loses
 * both the delete and the add button.
 */
import {SessionFileCell} from '@/ui/files/SessionFileCell';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type FormInputProps} from '../profileKinds';
import {AddButton} from './AddButton';

type FileInputProps = Pick<FormInputProps, 'item' | 'type' | 'onAnswer'> & {hidedelete?: boolean};

const editors = {image: 'AddPhotos', video: 'AddVideo'} as const;

/** The files of a form's field. The screen that adds one hands the field back to the form. */
export function FileInput({item, type, hidedelete = item.id === 'privatefile', onAnswer}: FileInputProps) {
  const {navigate} = useRootNavigation();
  // A value that isn't an array counts as no files. Empty paths are dropped here, so they neither
  // take a row nor use up maxupload.
  const paths = (Array.isArray(item.value) ? (item.value as string[]) : []).filter(Boolean);
  // A filetype that is neither image nor video, or is missing, leads to AddFiles.
  const editor = editors[item.filetype as keyof typeof editors] ?? 'AddFiles';
  return (
    <>
      {paths.map((path, place) => (
        <SessionFileCell
          key={path}
          filename={path}
          showdivider={place < paths.length - 1}
          showDelete={!hidedelete && !item.isreadonly}
          onDelete={() => onAnswer(paths.filter(each => each !== path))}
        />
      ))}
      {paths.length < Number(item.maxupload ?? 0) && !item.isreadonly && (
        <AddButton label={item.label} onPress={() => navigate(editor, {item, profileType: type})} />
      )}
    </>
  );
}
