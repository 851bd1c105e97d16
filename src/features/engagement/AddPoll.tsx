/*
 * Draws the form in which a poll is written, while useAddPoll keeps the draft and does the saving.
 * Each input reports its change to the hook by way of change, setOption or setImage, and the draft
 * that comes back is what the next render shows. Until the hook reports that it is ready, a
 * loading page takes the place of the form. Cancel leaves without calling save.
 */
import {useRoute} from '@react-navigation/native';
import {StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {APP_CHARACTER_LIMIT} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {PageLoading} from '@/ui/web/PageLoading';
import {ImageOptionButton} from './components/ImageOptionButton';
import {useAddPoll} from './useAddPoll';

/** Puts a question with up to ten answers to the people in a session. */
export function AddPoll() {
  const {sessionid} = useRoute<ScreenRoute<'AddPoll'>>().params;
  const {goBack} = useRootNavigation();
  // The hook is given goBack because save is called below without waiting for it or looking at a
  // result. Whatever has to follow a save, leaving the screen included, is therefore up to the
  // hook.
  const {draft, isReady, change, setOption, setImage, save} = useAddPoll(sessionid, goBack);
  // Stands above the early return, as hooks must run in the same order on every render. It also
  // means that the header and its cross are there while the form is still loading.
  useHeader({text: LanguageText.dynamic.kAddPollText, left: NavButtonType.Cross});
  // Read during the render and not once when the module loads, so the labels come from the texts
  // held at that moment.
  const texts = LanguageText.dynamic;

  // The inputs receive their text as defaultValue, which in React Native sets only what an input
  // starts with. The form must therefore not appear before the draft is ready, or a text that
  // arrives later would not show in it.
  if (!isReady) return <PageLoading />;
  // There is one row for each entry of draft.images, and draft.options is read at the same place,
  // so the two arrays must match in length and order. The place counts from 0 and the label from
  // 1: the row titled 3 calls setOption and setImage with 2. Nothing here adds, drops or moves a
  // row, which is why the place can serve as its key.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <SKKeyboardAwareScrollView
        style={CommonStyles.flexOne}
        contentContainerStyle={[CommonStyles.narrow, styles.form]}
      >
        <SKTextInput
          title={texts.kAskURLike}
          placeholder={texts.kEnterTitle}
          multiline
          autoCapitalize="sentences"
          maxLength={APP_CHARACTER_LIMIT.sessionPollQuestionLimit}
          defaultValue={draft.question}
          onChangeText={question => change({question})}
        />
        <View>
          <SKTextLabel text={texts.kAddOptions} fontType="medium" />
          <SKTextLabel text={texts.kImageOptional} fontSize={SKFontSize.size12} color={SKColors.grey400} />
        </View>
        {draft.images.map((image, place) => (
          <View
            key={place}
            style={[CommonStyles.flexRow, CommonStyles.borderRadiusStandard, styles.option, BackgroundColor()]}
          >
            <ImageOptionButton
              place={place}
              img={image}
              onSelection={picked => setImage(place, picked)}
              onRemove={() => setImage(place)}
            />
            <SKTextInput
              title={`${texts.kOption} ${place + 1}`}
              placeholder={texts.kEnterOptionText}
              multiline
              autoCapitalize="sentences"
              maxLength={APP_CHARACTER_LIMIT.sessionPollOptionLimit}
              defaultValue={draft.options[place]}
              onChangeText={text => setOption(place, text)}
              style={CommonStyles.flexOne}
            />
          </View>
        ))}
        <View>
          <AppCheckbox
            text={texts.kAllowMultiplSelection}
            selected={draft.isMultiple}
            onPress={() => change({isMultiple: !draft.isMultiple})}
          />
          <AppCheckbox
            text={texts.kShowVoteCountPollResult}
            selected={draft.showresult}
            onPress={() => change({showresult: !draft.showresult})}
          />
        </View>
      </SKKeyboardAwareScrollView>
      <View style={BackgroundColor()}>
        <View style={[CommonStyles.narrow, styles.bar]}>
          <View style={[CommonStyles.flexRow, styles.buttons]}>
            <SKButton
              type="secondary"
              text={texts.kCancel}
              txtStyle={TextColor(SKColors.theme)}
              onPress={goBack}
              style={[CommonStyles.flexOne, CommonStyles.borderWidth1, BorderColor(SKColors.theme)]}
            />
            <SKButton text={texts.kSaveText} onPress={() => void save()} style={CommonStyles.flexOne} />
          </View>
          <SKTextLabel
            text={texts.kPollPSNote}
            fontSize={SKFontSize.size12}
            color={SKColors.grey400}
            textAlign="center"
          />
        </View>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  form: {padding: SKMargin.m16, gap: SKMargin.m16},
  option: {padding: SKMargin.m12, gap: SKMargin.m12},
  bar: {padding: SKMargin.m12, gap: SKMargin.m8},
  buttons: {gap: SKMargin.m12},
});
