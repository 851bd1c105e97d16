/*
 * Shows one text field for each detail of a lead and keeps what is typed in a draft until it is
 * saved. The keys of the draft's info decide which fields there are; businesscard gets none. The
 * fields are uncontrolled, so they take new texts only when the key around them changes, with
 * another token or once the draft is ready. A lead without a leadid is tied to an offline token,
 * and that token is settled when the screen closes or moves on to another lead, unless saving has
 * marked the lead as wanted.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {getAppLanguage, LanguageText, type TextKey} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useDraft} from '@/state/appDrafts/useDraft';
import {settleOfflineLead} from '@/state/operations/leadQueue';
import {showError} from '@/state/operations/showError';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {blankLeadInfo, infoTexts} from './leadInfo';
import {useSaveExternalLead} from './useSaveExternalLead';

/** A lead that is being written down. */
type Lead = {token: string; isWanted: boolean};

/** Once a new lead has been sent, the queue has it. */
const waitingLead = {fetchSince: () => Promise.resolve([true]), isSame: () => true};

/**
 * The keys are lower case because labelOf lowers a key before it looks here.
 */
const labels: Partial<Record<string, TextKey>> = {
  firstname: 'kFirstName',
  lastname: 'kLastName',
  name: 'kName',
  email: 'kEmail',
  phone: 'kPhoneNumber',
  company: 'kCompany',
  designation: 'kJobTitle',
};

/** In English a detail is labelled with its own name, and everywhere one that only a business card brings. */
function labelOf(key: string): string {
  // The lowered name serves both the lookup and the fallback: in English, "firstName" becomes
  // "firstname" and is shown as "Firstname".
  const name = key.toLowerCase();
  const label = getAppLanguage() === 'en' ? undefined : labels[name];
  // An unlisted key and an empty translation both fall through to the capitalised name, so no
  // field stands without a label.
  return (label && LanguageText.dynamic[label]) || name.charAt(0).toUpperCase() + name.slice(1);
}

/**
 * Looked up by the exact key; for any other key the result is undefined and no keyboard is asked
 * for.
 */
const keyboards = {email: 'email-address', phone: 'phone-pad'} as const;

/** The details of a lead from a card, or of one that is typed in. */
export function EditExternalLead() {
  const {leadinfo, leadid, token} = useRoute<ScreenRoute<'EditExternalLead'>>().params;
  // The initialiser runs once, so the token stays the same over renders. Without one from the
  // route, the current time in milliseconds serves.
  const [lead, setLead] = useState<Lead>(() => ({token: token ?? `${Date.now()}`, isWanted: false}));
  // The draft goes by the route's leadid or token and not by lead.token, which changes when the
  // screen starts on the next lead.
  const draft = useDraft({
    kind: 'contact',
    id: leadid || token,
    start: () => ({info: infoTexts(leadinfo)}),
    thing: leadid ? undefined : waitingLead,
  });
  const {info} = draft.content;
  const save = useSaveExternalLead(leadid, leadinfo, draft, () => {
    // The next lead can follow at once.
    setLead({token: `${Date.now() + 1}`, isWanted: false});
    // The new token above remounts the fields, and these blank texts are what they then start
    // with. Without both, the old texts would stay on the screen.
    draft.change(() => ({info: infoTexts(blankLeadInfo())}));
  });
  // Whoever closes the screen does not want the lead that a code or a card gave.
  useEffect(
    () => () => {
      // The cleanup runs on unmount and also when setLead brings the next lead. It sees the lead
      // object of its own render, so a saved lead must carry isWanted on that very object.
      if (!leadid && !lead.isWanted) settleOfflineLead(lead.token, true);
    },
    [lead, leadid],
  );

  const {kSaveText, kName, kEmail, kFieldRequired} = LanguageText.dynamic;
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <SKKeyboardAwareScrollView keyboardShouldPersistTaps="handled" style={CommonStyles.flexOne}>
        <View key={`${lead.token} ${draft.isReady}`} style={[CommonStyles.narrow, styles.fields]}>
          {Object.keys(info)
            .filter(key => key !== 'businesscard')
            .map(key => (
              <View key={key}>
                <SKTextLabel
                  text={labelOf(key)}
                  fontType="medium"
                  fontSize={SKFontSize.size14}
                  color={SKColors.theme}
                  style={CommonStyles.marginBottom8}
                />
                <SKTextInput
                  accessibilityLabel={labelOf(key)}
                  defaultValue={info[key]}
                  keyboardType={keyboards[key as keyof typeof keyboards]}
                  autoCapitalize={key === 'email' ? 'none' : 'words'}
                  autoCorrect={false}
                  editable={!draft.isSending}
                  onChangeText={text => draft.change(held => ({info: {...held.info, [key]: text}}))}
                />
              </View>
            ))}
        </View>
      </SKKeyboardAwareScrollView>
      <View style={[CommonStyles.narrow, CommonStyles.paddingHorizontal12]}>
        <SKButton
          text={kSaveText}
          showLoader={draft.isSending}
          onPress={() => {
            // One detail with more than blanks is enough, whichever it is; a text of spaces alone
            // counts as empty.
            if (!Object.values(info).some(text => text.trim())) {
              return showError(`(${kName} / ${kEmail}) ${kFieldRequired}`);
            }
            // Changed in place on purpose: a new object through setLead would run the cleanup for
            // the old one, still unwanted, and settle the token that is about to be saved. It
            // comes before save, so closing the screen meanwhile does not drop the lead either.
            lead.isWanted = true;
            void save(info, lead.token);
          }}
          style={CommonStyles.marginVertical12}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({fields: {padding: SKMargin.m16, gap: SKMargin.m16}});
