import {useReducer, useState} from 'react';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {hasScreen} from '@/core/navigation/routes';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKColors, TextColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {isFixed} from '@/state/forms/formLogic';
import {SessionFileCell} from '@/ui/files/SessionFileCell';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

type FileInputProps = {
  item: FormFieldRecord;
  /** Of the profile that the form belongs to. */
  type: string;
  hidedelete?: boolean;
};

const editors = {image: 'AddPhotos', video: 'AddVideo'} as const;

/** The files of a form's field. The screen that adds one hands the field back to the form. */
export function FileInput({item, type, hidedelete = false}: FileInputProps) {
  const {navigate} = useRootNavigation();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [disabled] = useState(() => isFixed(item));
  const paths = (Array.isArray(item.value) ? (item.value as string[]) : []).filter(Boolean);
  const editor = editors[item.filetype as keyof typeof editors] ?? 'AddFiles';

  const remove = (path: string) => {
    item.value = paths.filter(each => each !== path);
    redraw();
  };

  return (
    <>
      {paths.map((path, place) => (
        <SessionFileCell
          key={path}
          filename={path}
          showdivider={place < paths.length - 1}
          showDelete={!hidedelete && !disabled}
          onDelete={remove}
        />
      ))}
      {paths.length < Number(item.maxupload ?? 0) && !disabled && hasScreen(editor) && (
        <SKButton
          type="secondary"
          text={`${LanguageText.dynamic.kAdd} ${Common.parseCurrentLanguageContent(item.label ?? '')}`}
          txtStyle={TextColor(SKColors.theme)}
          onPress={() => navigate(editor, {item, profileType: type})}
          style={CommonStyles.marginTopStandard}
        />
      )}
    </>
  );
}
