/*
 * Renders the input of the present sign-in step, its button and the row that goes with the step:
 * the terms first, resending at the passcode. What is typed stays inside the input and is read
 * through a ref on submit, then handed to `signIn`. A refused passcode comes back through a
 * callback and is kept here, where it drives both the error text and the validity check.
 */
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextInput, type SKTextInputProps, type SKTextInputRef} from '@/ui/input/SKTextInput';
import {type SignIn} from '../useSignIn';
import {ResendRow} from './ResendRow';
import {TermsRow} from './TermsRow';

type SignInFormProps = {signIn: SignIn; isFromLink: boolean; onOpenTerms: () => void};

/** The field of the present step with what belongs to it. */
export function SignInForm({signIn, isFromLink, onOpenTerms}: SignInFormProps) {
  const {email, isPasscodeStep, isAccepted, allow_phone} = signIn;
  const field = useRef<SKTextInputRef>(null);
  // The refused passcode is kept beside its message so that the field is invalid only while it
  // still holds that text: after "1234" is refused, typing "1235" makes isValid true again.
  const [refused, setRefused] = useState<{passcode: string; message: string}>();
  const texts = LanguageText.dynamic;

  // Waits for the render that carries the new message and isValid, so the field updates its status
  // against them and not against the old props. Each refusal sets a new object, so the same
  // passcode refused twice brings the focus back twice.
  useEffect(() => {
    if (!refused) return;
    field.current?.ext_focus();
    field.current?.ext_updateStatus();
  }, [refused]);

  // Serves both the keyboard's go key and the button. A passcode is handed on even when empty; the
  // check for content belongs to the first step alone.
  const submit = () => {
    const text = field.current?.ext_value() ?? '';
    if (isPasscodeStep) return signIn.submitPasscode(text, message => setRefused({passcode: text, message}));
    if (Common.isHavingContent(text)) return signIn.submitEmail(text);
    field.current?.ext_updateStatus(true);
  };
  // allow_phone counts only at the first step, as the passcode is asked for first.
  const kind = isPasscodeStep ? passcodeField() : allow_phone ? phoneField() : addressField();

  return (
    <View style={styles.form}>
      <SKTextInput
        // Each step has a field of its own.
        key={isPasscodeStep ? 'passcode' : 'email'}
        ref={field}
        {...kind}
        defaultValue={isPasscodeStep ? '' : email}
        error={isPasscodeStep && refused ? refused.message : kind.placeholder}
        isValid={text => !isPasscodeStep || text !== refused?.passcode}
        autoFocus={isPasscodeStep}
        autoCorrect={false}
        returnKeyType="go"
        onSubmitEditing={submit}
      />
      {!isPasscodeStep && (
        <TermsRow isAccepted={isAccepted} onToggle={signIn.toggleAccepted} onOpenTerms={onOpenTerms} />
      )}
      <SKButton
        text={isFromLink ? texts.kLoginText : texts.kContinueText}
        icon={SKIconType.forward}
        iconPosition="suffix"
        onPress={submit}
      />
      {isPasscodeStep && <ResendRow onResend={signIn.resend} />}
    </View>
  );
}

function passcodeField(): SKTextInputProps {
  const {kEnterPasscode: title, kEnterPasscodeText: placeholder} = LanguageText.dynamic;
  return {
    title,
    placeholder,
    secureTextEntry: true,
    keyboardType: 'number-pad',
    autoComplete: 'one-time-code',
    // Nobody can see which digit was wrong: after a refusal the next one typed begins anew.
    selectTextOnFocus: true,
  };
}

function addressField(): SKTextInputProps {
  const {kEmail: title, kEnterEmailAddress: placeholder} = LanguageText.dynamic;
  return {title, placeholder, keyboardType: 'email-address', autoComplete: 'email'};
}

/**
 * Keeps the email keyboard, because this field takes an address as well and a number pad has no
 * letters.
 */
function phoneField(): SKTextInputProps {
  const {kEmailOrPhone: title, kEmailOrPhoneDesc: placeholder} = LanguageText.dynamic;
  return {title, placeholder, keyboardType: 'email-address', autoComplete: 'tel'};
}

const styles = StyleSheet.create({form: {gap: SKMargin.m12}});
