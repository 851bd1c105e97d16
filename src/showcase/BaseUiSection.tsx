/*
 * Lays out the basic interface parts as cards, so that their looks and edge cases can be tried by
 * hand. Labels, buttons and pictures are drawn from samples written here, while colours and icons
 * are read from the theme's own lists. A card that changes on a touch keeps that state itself, and
 * the cards pass nothing to each other. Overlays are opened through app-wide helpers and events;
 * the busy layer and the offline state are ended by timers.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {Hud} from '@/core/ui/Hud';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {showAlert} from '@/core/ui/showAlert';
import {SKButton} from '@/core/ui/SKButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextDetector} from '@/core/ui/SKTextDetector';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg, type ToastType} from '@/core/ui/SKToastMsg';
import {Spinner} from '@/core/ui/Spinner';
import {ShowcaseCard} from '@/showcase/ShowcaseCard';
import {Sheet} from '@/ui/popups/Sheet';

/**
 * Has no space or hyphen to break at, which puts labels and buttons under pressure when the line
 * is too short.
 */
const LONG_WORD = 'Donaudampfschifffahrtsgesellschaftskapitän';
/**
 * Shared by three of the alerts below. Its description mixes markup, an e-mail address, a phone
 * number and a link, so one text tries all of them.
 */
const question = {
  title: 'Leave this event?',
  desc: 'Your <b>bookmarks</b> stay on this device. Questions: help@example.com, +1 202 555 0147 or https://example.com/help.',
  secondary: 'Cancel',
  primary: 'Leave',
};

/**
 * Each card with state is a component of its own, so a touch that changes a count or a loader
 * renders that card alone.
 */
export function BaseUiSection() {
  return (
    <>
      <Labels />
      <Buttons />
      <Pictures />
      <Messages />
      <Palette />
      <Icons />
    </>
  );
}

function Labels() {
  // The count appears in the label's own text, so a touch that gets through can be seen at once.
  // The updater form counts quick touches one by one, even when they fall into the same render.
  const [presses, setPresses] = useState(0);
  return (
    <ShowcaseCard title="Labels">
      <SKTextLabel text="Bold headline" fontType="bold" fontSize={SKFontSize.size24} />
      <SKTextLabel text="Medium title" fontType="medium" fontSize={SKFontSize.size18} />
      <SKTextLabel text="Body text in the regular face, long enough to need a second line on a phone." />
      <SKTextLabel text="Secondary text" fontSize={SKFontSize.size14} color={SKColors.grey400} />
      <SKTextLabel text="1,248" fontFamily="bebas" fontSize={SKFontSize.size40} color={SKColors.theme} />
      <SKTextLabel text={`${LONG_WORD} ${LONG_WORD}`} numberOfLines={1} />
      <SKTextLabel text="نص عربي داخل التطبيق" />
      <SKTextLabel text="Disabled label" disabled />
      <SKTextLabel
        text={`Touchable label, touched ${presses} times`}
        color={SKColors.theme}
        onPress={() => setPresses(count => count + 1)}
      />
      <SKTextDetector
        text="Doors open at <b>08:30</b>. Write to desk@example.com or see www.example.com."
        dataDetectorType="all"
        fontSize={SKFontSize.size14}
      />
    </ShowcaseCard>
  );
}

/**
 * The two buttons in the row ask for equal shares of its width, one with a short text and one with
 * a very long word, which shows how they behave when a text doesn't fit. The last button has an
 * icon and no text, so it needs the accessibility label to have a name.
 */
function Buttons() {
  const [isBusy, setBusy] = useState(false);
  return (
    <ShowcaseCard title="Buttons">
      <SKButton text="Primary" onPress={() => undefined} />
      <SKButton type="secondary" text="Outlined" icon={SKIconType.calendarAdd} onPress={() => undefined} />
      <SKButton type="text" text="Text alone" icon={SKIconType.chevronRight} iconPosition="suffix" iconSize={12} />
      <SKButton text="Disabled" disabled />
      <SKButton text="Touch to load" showLoader={isBusy} onPress={() => load(setBusy)} />
      <View style={CommonStyles.flexRow}>
        <SKButton text="Decline" type="secondary" style={[CommonStyles.flexOne, CommonStyles.adjacentGap]} />
        <SKButton text={`${LONG_WORD} accept`} style={CommonStyles.flexOne} />
      </View>
      <SKButton icon={SKIconType.heart} accessibilityLabel="Like" style={CommonStyles.alignSelfStart} />
    </ShowcaseCard>
  );
}

/**
 * No work stands behind the loader: the timer alone ends it after two seconds.
 */
function load(setBusy: (isBusy: boolean) => void) {
  setBusy(true);
  setTimeout(() => setBusy(false), 2000);
}

/**
 * Two of the images have nothing to show: one gets no source, and the other a data address whose
 * content is no PNG. The same drawing appears with and without a tint, so the two can be compared.
 */
function Pictures() {
  return (
    <ShowcaseCard title="Pictures and spinners">
      <View style={[CommonStyles.flexRow, styles.wrap]}>
        <AppImage source={images.appLogo} isAsset style={styles.picture} />
        <AppImage
          source={{uri: PICTURE}}
          resizeMode="cover"
          style={[styles.picture, CommonStyles.borderRadiusStandard]}
        />
        <AppImage source={{uri: PICTURE}} tintColor="rgb(34, 197, 94)" style={styles.picture} />
        <AppImage style={[styles.picture, CommonStyles.borderRadiusStandard, BackgroundColor(SKColors.grey50)]} />
        <AppImage source={{uri: 'data:image/png;base64,none'}} style={styles.picture} />
        <Spinner size={48} />
        <Spinner size={20} tintColor={SKColors.green200} />
      </View>
    </ShowcaseCard>
  );
}

function Messages() {
  // Returns a handler instead of showing anything: toast('error') in the table below is called
  // while rendering, and the function it gives back shows the toast on a touch.
  const toast = (type: ToastType) => () =>
    SKToastMsg.showToast({type, title: 'Your agenda is up to date', subtitle: 'Three sessions have a new room.'});
  return (
    <ShowcaseCard
      title="Messages and overlays"
      actions={{
        'Toast: success': toast('success'),
        'Toast: warning': toast('warning'),
        'Toast: error': toast('error'),
        Alert: () => showAlert(question),
        'Alert with three answers': () => showAlert({...question, ternary: 'Ask me later'}),
        'Alert as a sheet': () => showAlert({...question, ternary: 'Ask me later', showAsSheet: true}, true),
        'Blocking alert': () => showAlert({title: 'Your session has ended', primary: 'Sign in again'}, false, true),
        Sheet: showSheet,
        'Busy layer': () => {
          // Nothing is uploaded. The text is fixed, and the layer stays until the timer hides it.
          Hud.showHud('Uploading 2/5', 0.7);
          setTimeout(() => Hud.hideHud(), 2000);
        },
        'Offline banner': () => {
          // Tells the app's listeners that the connection is gone, without touching the network
          // itself. The second event has to follow, or they would go on believing it.
          Events.trigger(EventNames.InternetChange, false);
          setTimeout(() => Events.trigger(EventNames.InternetChange, true), 3000);
        },
      }}
    />
  );
}

/**
 * The content is a single line of text, so the minimum height of 240 gives the sheet enough room
 * to be dragged.
 */
function showSheet() {
  ScreenOverlayManager.showCustomView(
    <Sheet style={[CommonStyles.paddingStandard, styles.sheet]}>
      <SKTextLabel text="Drag me down, touch outside or go back" fontType="medium" />
    </Sheet>,
    true,
    {showBar: true, label: 'Sheet'},
  );
}

function Palette() {
  // An enum with numbers also maps each number back to its name, so Object.values gives both: a
  // member with the value 3 yields its name and 3. The filter keeps the numbers, and
  // SKColors[member] finds the name again for the caption.
  const members = Object.values(SKColors).filter(member => typeof member === 'number');
  return (
    <ShowcaseCard title="Colours">
      <View style={[CommonStyles.flexRow, styles.wrap]}>
        {members.map(member => (
          <View key={member} style={[CommonStyles.alignCenter, styles.swatch]}>
            <View style={[styles.colour, CommonStyles.borderWidth1, styles.colourBorder, BackgroundColor(member)]} />
            <SKTextLabel text={SKColors[member]} fontSize={SKFontSize.size10} numberOfLines={1} />
          </View>
        ))}
      </View>
    </ShowcaseCard>
  );
}

/**
 * Goes through the icon set itself, so an added icon appears without a change here. Its name is
 * both the key and the label for screen readers, as no caption is drawn.
 */
function Icons() {
  return (
    <ShowcaseCard title="Icons">
      <View style={[CommonStyles.flexRow, styles.wrap]}>
        {Object.entries(SKIconType).map(([name, icon]) => (
          <SKIcon key={name} icon={icon} size={SKFontSize.size24} accessibilityLabel={name} />
        ))}
      </View>
    </ShowcaseCard>
  );
}

/**
 * May stand below Pictures because it is read when that component renders, after the whole module
 * has run. The drawing lies in the address itself and needs no network. It has to be encoded,
 * since the bare "#" of a colour such as #105efb would cut the data off as the start of a
 * fragment.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60" width="60" height="60">' +
    '<path d="M0 60 22 20l14 22 8-12 16 30z" fill="#105efb"/><circle cx="45" cy="14" r="7" fill="#ffc400"/></svg>',
)}`;

/**
 * The half-transparent grey border keeps a swatch visible where its colour is the same as the
 * card's.
 */
const styles = StyleSheet.create({
  wrap: {flexWrap: 'wrap', gap: SKMargin.m12},
  picture: {width: 60, height: 60},
  sheet: {minHeight: 240},
  swatch: {width: 60, gap: 4},
  colour: {width: 44, height: 44, borderRadius: 8},
  colourBorder: {borderColor: 'rgba(128, 128, 128, 0.3)'},
});
