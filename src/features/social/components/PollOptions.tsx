/*
 * Edits the options of a poll as a column of text fields with a button to add another. The entries
 * belong to the caller, and every change goes back to it with the key of the entry. An option's
 * words travel in the `uri` of its `Entry`, the type that `MediaTiles` uses for media.
 */
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {type Entry, MOST_OPTIONS} from '../useSocialComposer';

/**
 * The key names an entry in both callbacks and is also the React key. Removing the second of three
 * options therefore leaves the third field with its own text, which a key by position would not.
 */
type PollOptionsProps = {
  entries: Entry[];
  onAdd: () => void;
  onChange: (key: string, text: string) => void;
  onRemove: (key: string) => void;
};

/** The options of a poll that is being written. */
export function PollOptions({entries, onAdd, onChange, onRemove}: PollOptionsProps) {
  const {kEnterOptionText, kAddNewOptionText, kDeleteText} = LanguageText.dynamic;
  return (
    <>
      {entries.map(({key, uri}) => (
        <SKTextInput
          key={key}
          defaultValue={uri}
          placeholder={kEnterOptionText}
          onChangeText={text => onChange(key, text)}
          rightAccessory={
            <CustomButton accessibilityLabel={kDeleteText} hitSlop={SKMargin.m12} onPress={() => onRemove(key)}>
              <SKIcon icon={SKIconType.cross} size={SKFontSize.size14} color={SKColors.grey300} />
            </CustomButton>
          }
        />
      ))}
      <SKButton
        type="secondary"
        icon={SKIconType.plus}
        text={kAddNewOptionText}
        disabled={entries.length >= MOST_OPTIONS}
        onPress={onAdd}
        style={CommonStyles.alignSelfStart}
      />
    </>
  );
}
