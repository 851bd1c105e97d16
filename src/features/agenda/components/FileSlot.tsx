import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SessionFileCell} from '@/ui/files/SessionFileCell';

type FileSlotProps = {
  /** A path on the server, or a local file that waits to be sent. */
  path: string | null | undefined;
  /** Of a local file. */
  name: string | undefined;
  onPick: () => void;
  onDelete: () => void;
};

/** One of the places for a session's files. */
export function FileSlot({path, name, onPick, onDelete}: FileSlotProps) {
  if (path) return <SessionFileCell filename={path} name={name} showDelete onDelete={onDelete} />;
  return (
    <SKButton
      type="secondary"
      icon={SKIconType.upload}
      text={LanguageText.dynamic.kUploadFile}
      fontSize={SKFontSize.size14}
      onPress={onPick}
    />
  );
}
