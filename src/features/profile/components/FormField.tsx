/*
 * Frames a single field with its label, error look and the input for its kind, and registers a
 * handle under the field's key through which it can be located and shaken. The field comes twice:
 * item carries the current answer, stored the one last saved, and whether the input is read-only
 * depends on stored while its value comes from item. An answer goes up as a copy of the whole
 * field, not as a bare value.
 */
import {useEffect, useMemo, useRef} from 'react';
import {StyleSheet, type View} from 'react-native';

import {type FormFieldRecord, type FormFieldValue} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {fieldKey} from '@/state/forms/fieldKey';
import {kindOf} from '@/ui/form/fieldKind';
import {isFixed} from '@/ui/form/formFaults';
import {ProfileFormStyles} from '@/ui/form/ProfileFormStyles';
import {SectionLabel} from '@/ui/form/SectionLabel';
import {profileKinds} from '../profileKinds';
import {AnimatedErrorField, type AnimatedErrorFieldRef} from './AnimatedErrorField';

export type FormFieldRef = {view: View | null; shake: () => void};

type FormFieldProps = {
  item: FormFieldRecord;
  /** The same field as it was saved last. */
  stored: FormFieldRecord;
  /** Of the profile. */
  type: string;
  /** Stands on a card of its own. */
  isCard: boolean;
  isError: boolean;
  onAnswer: (field: FormFieldRecord) => void;
  onUploading: (isRunning: boolean) => void;
  onRef: (key: string, field: FormFieldRef | null) => void;
};

/** One field of a profile's form with its label. */
export const FormField = memo(function FormField({
  item,
  stored,
  type,
  isCard,
  isError,
  onAnswer,
  onUploading,
  onRef,
}: FormFieldProps) {
  const view = useRef<View>(null);
  const frame = useRef<AnimatedErrorFieldRef>(null);
  const id = fieldKey(item);
  // Runs again when onRef changes, so the caller should keep that function stable. On a new id the
  // cleanup first takes the old key out with null.
  useEffect(() => {
    const handle = {
      // A getter, because the handle is registered once while the view behind it can change; a
      // value copied here could be stale.
      get view() {
        return view.current;
      },
      shake: () => frame.current?.shake(),
    };
    onRef(id, handle);
    return () => onRef(id, null);
  }, [id, onRef]);

  // An answer that locks its field can still be changed until it is saved, also after a look at another step.
  const shown = useMemo(() => ({...item, isreadonly: isFixed(stored), locked: false}), [item, stored]);
  // Spreads item and not shown, or the overrides of isreadonly and locked would end up in the
  // answer. A mime that comes with the value is put into name; without one the name stays as it
  // was.
  const answer = (value: FormFieldValue, mime?: string) => onAnswer({...item, value, name: mime ?? item.name});

  const {Input, hasOwnLabel} = kindOf(profileKinds, item);
  // A cover gets no card look: on a card it has no base style, elsewhere only the padding at the
  // sides.
  const isCover = item.key === 'cover';
  return (
    <AnimatedErrorField
      ref={frame}
      onRef={field => {
        view.current = field;
      }}
      isError={isError}
      style={[
        isCover
          ? !isCard && CommonStyles.paddingHorizontal12
          : isCard
            ? [ProfileFormStyles.stepItem, CommonStyles.shadow, CommonStyles.marginBottom12, BackgroundColor()]
            : [CommonStyles.paddingHorizontal12, CommonStyles.marginBottom8, BackgroundColor()],
        isError && [styles.error, !isCard && CommonStyles.paddingTop8, BackgroundColor(SKColors.red100, 0.15)],
        isError && BorderColor(SKColors.red200),
      ]}
    >
      {!hasOwnLabel && item.id !== 'privatefile' && (
        <SectionLabel item={Input ? item : {...item, required: false}} style={CommonStyles.marginBottom12} />
      )}
      {/* What was saved elsewhere meanwhile shows in an input of its own. */}
      {Input && (
        <Input
          key={JSON.stringify(stored.value)}
          item={shown}
          type={type}
          onAnswer={answer}
          onUploading={onUploading}
        />
      )}
    </AnimatedErrorField>
  );
});

const styles = StyleSheet.create({error: {borderStartWidth: 4, borderRadius: SKMargin.m8}});
