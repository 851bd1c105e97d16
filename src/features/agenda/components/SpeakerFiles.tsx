/*
 * Lists a speaker's files in a section, or draws nothing without any. The record has five separate
 * file fields, which are gathered into one list here.
 */
import {type StyleProp, type TextStyle, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {SessionFileCell} from '@/ui/files/SessionFileCell';
import {SpeakerSection} from './SpeakerSection';

type SpeakerFilesProps = {
  speaker: SpeakerRecord;
  style?: StyleProp<ViewStyle>;
  txtStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
};

/** The documents that a speaker hands out. */
export function SpeakerFiles({speaker, ...look}: SpeakerFilesProps) {
  const {file1, file2, file3, file4, file5} = speaker;
  // flatMap filters and keeps the order: with only file1 and file4 filled, the list has two names
  // and no gaps.
  const files = [file1, file2, file3, file4, file5].flatMap(file => (file && Common.isHavingContent(file) ? file : []));
  if (files.length === 0) return null;
  return (
    <SpeakerSection title={LanguageText.dynamic.kFiles}>
      {files.map(filename => (
        <SessionFileCell
          key={filename}
          filename={filename}
          screen="speakers"
          associatedid={speaker.speakerid}
          {...look}
        />
      ))}
    </SpeakerSection>
  );
}
