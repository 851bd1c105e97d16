/*
 * Builds the form for a push message: its kind, picture, texts, receivers, the target of a tap and
 * the time of sending. The values live in usePushForm; each control hands change just the members
 * it alters, and the next render reads them back from form. Radio choices also decide which
 * follow-up field is visible, such as the group picker or the date button. Saving calls send and
 * leaves the screen when that resolves to a truthy value, so after a falsy result the user stays
 * on the form.
 */
import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {dayjs} from '@/core/common/dayjs';
import {LanguageText, type TextKey} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {showDatePicker} from '@/ui/dates/SKDatePicker';
import {SKKeyboardAwareScrollView} from '@/ui/input/SKKeyboardAwareScrollView';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {PickerField} from '@/ui/pickers/PickerField';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {PageLoading} from '@/ui/web/PageLoading';
import {showSearchSelectPopup, showUserSelection} from './pushSheets';
import {displayTextBySection, type TargetGroup, useAdminPush} from './useAdminPush';
import {type PushForm, usePushForm} from './usePushForm';

const LONGEST = 250;

/**
 * A count of zero or a missing count leaves the bare name: "Staff" with 12 becomes "Staff (12)",
 * with 0 it stays "Staff". The picker's entries and its current value both come from here, so the
 * two read alike.
 */
const nameOf = ({groupname, count}: TargetGroup) => (count ? `${groupname} (${count})` : groupname);

/** Composes a push to attendees. */
export function SendPush() {
  // These hooks must run on each render, so the loading return has to stay below them.
  const {goBack} = useRootNavigation();
  const {targetGroups} = useAdminPush();
  const {form, isReady, change, send} = usePushForm();
  // The first target group stands in while form.group is undefined, so the picker has something to
  // show before a choice is made. The picker reports a position, which is looked up in
  // targetGroups; its entries are mapped from that same array, and sorting or filtering one
  // without the other would select the wrong group. Choosing a group also empties people, so an
  // earlier selection of single users doesn't linger beside it.
  const {picture, target, group = targetGroups[0], people, redirecttype, sendmethod} = form;
  const texts = LanguageText.dynamic;

  // Only path and mime of the picked picture go into the form. The preview reads path back as its
  // uri. The crop asked for below is square, as is the 150 by 150 preview, so the cover mode has
  // nothing to trim from a picture of that shape.
  const pick = useImagePicker('picture', ({path, mime}) => change({picture: {path, mime}}));
  const pickPicture = () => pick({mediaType: 'photo', pickerType: 'both', crop: {width: 300, height: 300}});
  const pickContent = () =>
    showSearchSelectPopup({
      // One chosen row yields two texts: the call with true as its third argument gives
      // redirectvalue, the call without it gives displaytext. The field on the form shows
      // displaytext, passed through the language parser, so the two must not be swapped. All three
      // members are set together, which keeps the section, its value and its label from belonging
      // to different rows.
      onPress: (redirectto, row) => {
        const redirectvalue = displayTextBySection(redirectto, row, true);
        change({content: {redirectto, redirectvalue, displaytext: displayTextBySection(redirectto, row)}});
      },
    });
  // The earliest date offered is the moment the picker is opened, as it is computed on the press
  // and not at render. Time may still pass between choosing and saving, so this alone doesn't
  // guarantee that the stored time lies ahead.
  const pickTime = () =>
    showDatePicker({
      minimumDate: new Date(),
      // The date is kept as text to the minute on a 24-hour clock, so half past two in the
      // afternoon ends in 14:30. Seconds and the time zone are dropped. The same text serves as
      // the label of the date button.
      onConfirm: date => change({scheduledate: dayjs(date).format('YYYY-MM-DD HH:mm')}),
    });

  /** One of the values that a member of the form can have. */
  const choice = <Name extends 'notificationtype' | 'target' | 'redirecttype' | 'sendmethod'>(
    name: Name,
    value: PushForm[Name],
    text: TextKey,
  ) => (
    <AppCheckbox
      isRadioButton
      text={texts[text]}
      selected={form[name] === value}
      onPress={() => change({[name]: value})}
    />
  );

  // None of the fields exist until the form is ready, so nothing can be typed or sent before that.
  if (!isReady) return <PageLoading />;
  return (
    <SKKeyboardAwareScrollView
      style={BackgroundColor(SKColors.grey50)}
      contentContainerStyle={[CommonStyles.narrow, styles.page]}
    >
      <Section title="kNotificationType">
        {choice('notificationtype', 'push', 'kPushNotification')}
        {choice('notificationtype', 'pushemail', 'kEmailPush')}
      </Section>

      <Section title="kNotificationImage">
        <CustomButton
          accessibilityLabel={texts.kNotificationImage}
          onPress={() => void pickPicture()}
          style={[
            CommonStyles.flexCenter,
            CommonStyles.borderRadiusStandard,
            CommonStyles.hideOverflow,
            ImageWidthHeight(150, 150),
            BackgroundColor(),
          ]}
        >
          {picture ? (
            <AppImage source={{uri: picture.path}} resizeMode="cover" style={StyleSheet.absoluteFill} />
          ) : (
            <SKIcon icon={SKIconType.imageAdd} size={SKFontSize.size32} color={SKColors.grey300} />
          )}
        </CustomButton>
        <SKTextLabel text={texts.kNotificationImageSize} fontSize={SKFontSize.size12} color={SKColors.grey400} />
      </Section>

      <Section title="kNotificationTitle" isRequired>
        <SKTextInput
          placeholder={texts.kNotificationTitlePlaceholder}
          defaultValue={form.title}
          onChangeText={title => change({title})}
        />
      </Section>
      <Section title="kNotificationDescription" isRequired>
        <SKTextInput
          multiline
          maxLength={LONGEST}
          placeholder={texts.kNotificationDescriptionPlaceholder}
          defaultValue={form.description}
          onChangeText={description => change({description})}
          containerStyle={styles.description}
        />
      </Section>

      <Section title="kTargetUserGroup">
        {choice('target', 'group', 'kUserGroup')}
        {target === 'group' && (
          <PickerField
            listTitle={texts.kUserGroupPlaceholder}
            entries={targetGroups.map(nameOf)}
            selected={targetGroups.findIndex(({id}) => id === group.id)}
            value={nameOf(group)}
            onChoose={place => change({group: targetGroups[place], people: []})}
          />
        )}
        {choice('target', 'specificuser', 'kSpecificUsers')}
        {target === 'specificuser' && (
          <SKTextInput
            type="dropdown"
            placeholder={texts.kSpecificUsersPlaceholder}
            value={people.length ? `${people.length} ${texts.kSelectedUsers}` : ''}
            onFocus={() => showUserSelection({onPress: chosen => change({people: chosen})})}
          />
        )}
      </Section>

      <Section title="kOnClickRedirectTo">
        {choice('redirecttype', 'none', 'kNone')}
        {choice('redirecttype', 'internal', 'kInternalAppScreen')}
        {redirecttype === 'internal' && (
          <SKTextInput
            type="dropdown"
            placeholder={texts.kTypeSearchSelect}
            value={Common.parseCurrentLanguageContent(`${form.content?.displaytext ?? ''}`)}
            onFocus={pickContent}
          />
        )}
        {choice('redirecttype', 'external', 'kExternalLink')}
        {redirecttype === 'external' && (
          <SKTextInput
            keyboardType="url"
            placeholder="https://..."
            defaultValue={form.link}
            onChangeText={link => change({link})}
          />
        )}
      </Section>

      <Section title="kSendingMethod">
        {choice('sendmethod', 'now', 'kNow')}
        {choice('sendmethod', 'scheduled', 'kSchedule')}
        {sendmethod === 'scheduled' && (
          <SKButton
            type="secondary"
            text={form.scheduledate || texts.kSelectDate}
            icon={SKIconType.calendar}
            iconPosition="suffix"
            onPress={pickTime}
          />
        )}
      </Section>

      <SKButton text={texts.kSaveText} onPress={() => void send().then(isSent => isSent && goBack())} />
    </SKKeyboardAwareScrollView>
  );
}

/**
 * Title is a text key, not a text: the wording is looked up at render. The flag isRequired only
 * draws the red star and checks nothing, so a section marked here doesn't by itself stop an
 * incomplete form from being sent.
 */
function Section({title, isRequired, children}: {title: TextKey; isRequired?: boolean; children: ReactNode}) {
  return (
    <View style={styles.section}>
      <View style={CommonStyles.flexRow}>
        <SKTextLabel text={LanguageText.dynamic[title]} fontType="bold" />
        {isRequired && <SKTextLabel text=" *" fontType="bold" style={TextColor(SKColors.red200)} />}
      </View>
      {children}
    </View>
  );
}

/**
 * Spacing comes from the gaps: page separates the sections, and section separates a title from its
 * controls. A Section therefore needs no margins of its own, and one that is added or removed
 * leaves the rest evenly spaced.
 */
const styles = StyleSheet.create({
  page: {padding: SKMargin.m16, gap: SKMargin.m24},
  section: {gap: SKMargin.m8},
  description: {height: 120},
});
