/*
 * Lays out the fields of one form step in a scroll view and lets the parent jump to any field
 * drawn there. The fields report their handles to a map under their field keys; scrollToField
 * finds the handle there, scrolls to it and shakes it after a delay. Answers go straight to
 * onAnswer, so the values stay with the parent, and the only state here is whether an upload runs.
 */
import {type Ref, useCallback, useEffect, useImperativeHandle, useMemo, useRef, useState} from 'react';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type FormFieldRecord} from '@/core/records/formRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {hideKeyboard} from '@/platform/keyboard';
import {fieldKey} from '@/state/forms/fieldKey';
import {SKKeyboardAwareScrollView, type SKKeyboardAwareScrollViewRef} from '@/ui/input/SKKeyboardAwareScrollView';
import {DeleteAccountButton} from './DeleteAccountButton';
import {FormField, type FormFieldRef} from './FormField';

export type SectionRef = {
  /** Brings the field into view and shakes it. */
  scrollToField: (key: string) => void;
};

type SectionProps = {
  /** Of the profile. */
  type: string;
  step: readonly FormFieldRecord[];
  /**
   * A change of name takes the view back to the top, so two steps that follow each other need
   * different names.
   */
  name: string;
  /** The whole form as it was saved last. */
  stored: readonly FormFieldRecord[];
  isOnePage: boolean;
  /** Nothing can be changed while the answers are on their way. */
  isBusy: boolean;
  showDeleteAccount: boolean;
  /**
   * Compared with the result of fieldKey, so it has to be built the same way and not taken from
   * the record's id.
   */
  errorFieldId: string;
  onAnswer: (field: FormFieldRecord) => void;
  ref?: Ref<SectionRef>;
};

/**
 * Milliseconds from the start of the scroll to the shake, which give the field time to come into
 * view.
 */
const SCROLL_MS = 300;

/**
 * The hidden flag is tested first, so it also hides a section entry. Such an entry is otherwise
 * left out on one page and kept in steps, without a look at dependent; any other field is kept
 * only if it is not dependent.
 */
function isShown({key, id, hidden, dependent}: FormFieldRecord, isOnePage: boolean): boolean {
  if (hidden || id === 'termsconditions') return false;
  return key === 'section' ? !isOnePage : !dependent;
}

/** The fields of one step of a profile's form. */
export function Section({
  type,
  step,
  name,
  stored,
  isOnePage,
  isBusy,
  showDeleteAccount,
  errorFieldId,
  onAnswer,
  ref,
}: SectionProps) {
  const scroller = useRef<SKKeyboardAwareScrollViewRef>(null);
  const column = useRef<View>(null);
  const fields = useRef(new Map<string, FormFieldRef>());
  const shaking = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [isUploading, setUploading] = useState(false);
  // Lets each field find its saved version by key. A field that the saved form lacks gets itself
  // as the stored one.
  const storedFields = useMemo(() => new Map(stored.map(field => [fieldKey(field), field])), [stored]);

  // Runs on mount as well as on a new name, so an open keyboard is closed in both cases.
  useEffect(() => {
    hideKeyboard();
    scroller.current?.ref?.scrollTo({y: 0, animated: true});
  }, [name]);
  // Cancels a waiting shake on unmount, so it does not run on a field that is gone.
  useEffect(() => () => clearTimeout(shaking.current), []);

  // Without a dependency list the handle is rebuilt after each render. It reads only refs and
  // therefore works on the current fields.
  useImperativeHandle(ref, () => ({
    scrollToField: key => {
      const field = fields.current.get(key);
      if (!field || !column.current) return;
      // Measured against the column inside the scrolled content, so the result does not depend on
      // how far the user has scrolled.
      field.view?.measureLayout(column.current, (_left, top) =>
        scroller.current?.ref?.scrollTo({y: top, animated: true}),
      );
      // A second call within 300 ms replaces the first shake, so only the field asked for last
      // moves.
      clearTimeout(shaking.current);
      shaking.current = setTimeout(() => field.shake(), SCROLL_MS);
    },
  }));

  // The empty dependency list keeps this function the same across renders. A null handle removes
  // its entry, so scrollToField ignores a field that has left the step.
  const note = useCallback((key: string, field: FormFieldRef | null) => {
    if (field) fields.current.set(key, field);
    else fields.current.delete(key);
  }, []);
  // The animation is requested before the state changes, because React Native applies it to the
  // next layout.
  const showUploading = useCallback((isRunning: boolean) => {
    LayoutAnimationUtil.animateEaseInOut();
    setUploading(isRunning);
  }, []);

  // While isBusy is set, the scroll view takes no touches at all, so it cannot be scrolled by hand
  // either.
  return (
    <>
      {isUploading && (
        <SKButton
          icon={SKIconType.upload}
          text={LanguageText.dynamic.kUploadingFile}
          style={[CommonStyles.marginHorizontal12, CommonStyles.marginBottom12, BackgroundColor(SKColors.green100)]}
        />
      )}
      <SKKeyboardAwareScrollView
        ref={scroller}
        pointerEvents={isBusy ? 'none' : 'auto'}
        style={[CommonStyles.flexOne, CommonStyles.marginBottom8]}
        contentContainerStyle={isOnePage && CommonStyles.paddingAverage}
      >
        <View ref={column}>
          {step
            .filter(field => isShown(field, isOnePage))
            .map(field => {
              const key = fieldKey(field);
              return (
                <FormField
                  key={key}
                  item={field}
                  stored={storedFields.get(key) ?? field}
                  type={type}
                  isCard={isOnePage}
                  isError={key === errorFieldId}
                  onAnswer={onAnswer}
                  onUploading={showUploading}
                  onRef={note}
                />
              );
            })}
        </View>
        {showDeleteAccount && <DeleteAccountButton />}
      </SKKeyboardAwareScrollView>
    </>
  );
}
