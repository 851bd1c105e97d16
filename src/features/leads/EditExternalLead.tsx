import {useRoute} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {settleOfflineLead} from '@/state/operations/leadQueue';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {blankLeadInfo, infoTexts} from './leadInfo';
import {useSaveExternalLead} from './useSaveExternalLead';

/** A lead that is being written down. */
type Draft = {token: string; info: Record<string, string>; isWanted: boolean};

const labelOf = (key: string) => key.charAt(0).toUpperCase() + key.slice(1).toLowerCase();

const keyboards = {email: 'email-address', phone: 'phone-pad'} as const;

/** The details of a lead from a card, or of one that is typed in. */
export function EditExternalLead() {
  const {leadinfo, leadid, token} = useRoute<ScreenRoute<'EditExternalLead'>>().params;
  // What is typed is written into it.
  const [draft, setDraft] = useState<Draft>(() => ({
    token: token ?? `${Date.now()}`,
    info: infoTexts(leadinfo),
    isWanted: false,
  }));
  const {isSaving, save} = useSaveExternalLead(leadid, leadinfo, () => {
    // The next lead can follow at once.
    setDraft({token: `${Date.now() + 1}`, info: infoTexts(blankLeadInfo()), isWanted: false});
  });
  // Whoever closes the screen does not want the lead that a code or a card gave.
  useEffect(
    () => () => {
      if (!leadid && !draft.isWanted) settleOfflineLead(draft.token, true);
    },
    [draft, leadid],
  );

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <SKKeyboardAwareScrollView keyboardShouldPersistTaps="handled" style={CommonStyles.flexOne}>
        <View key={draft.token} style={[CommonStyles.narrow, styles.fields]}>
          {Object.keys(draft.info)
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
                  defaultValue={draft.info[key]}
                  keyboardType={keyboards[key as keyof typeof keyboards]}
                  autoCapitalize={key === 'email' ? 'none' : 'words'}
                  autoCorrect={false}
                  onChangeText={text => {
                    draft.info[key] = text;
                  }}
                />
              </View>
            ))}
        </View>
      </SKKeyboardAwareScrollView>
      <View style={[CommonStyles.narrow, CommonStyles.paddingHorizontal12]}>
        <SKButton
          text={LanguageText.dynamic.kSaveText}
          showLoader={isSaving}
          onPress={() => {
            draft.isWanted = true;
            void save(draft.info, draft.token);
          }}
          style={CommonStyles.marginVertical12}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({fields: {padding: SKMargin.m16, gap: SKMargin.m16}});
