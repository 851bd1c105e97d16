/*
 * Opens a sheet with an event's terms and reports back through onAccept once the user confirms.
 * The opening function passes its request on as the component's props and returns the overlay
 * manager's string; the component closes itself by its modalId. What it loads comes from
 * termsSource, and a loading view lies over the page until the load ends.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKIconType} from '@/core/theme/SKIconType';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {Sheet} from '@/ui/popups/Sheet';
import {PageLoading} from '@/ui/web/PageLoading';
import {TextPage} from '@/ui/web/TextPage';
import {termsSource} from './terms';

type TermsRequest = {terms: string | undefined; onAccept: () => void};

/** The tick shows for a moment before the sheet goes. */
const TICK_TIME = 200;

/** Asks the user to accept an event's terms. Closed in another way, it accepts nothing. */
export function showTermsAcceptancePopup(request: TermsRequest): string {
  return ScreenOverlayManager.showCustomComponent(TermsAcceptancePopup, request, true, {
    enableDragToDismiss: false,
    label: LanguageText.dynamic.kTermsAndConditions,
  });
}

function TermsAcceptancePopup({terms, onAccept, modalId}: TermsRequest & {modalId?: string}) {
  const [isAccepted, setAccepted] = useState(false);
  const [isLoading, setLoading] = useState(true);
  const source = termsSource(terms);
  // termsSource gives either a uri or html, so the key alone tells them apart. Scripts are allowed
  // for a page but not for terms that came as text.
  const isText = 'html' in source;
  const {kTermsAndConditions, kConfirm} = LanguageText.dynamic;

  const accept = () => {
    // A press while the tick is showing ends here, so it does not start a second timer and call
    // onAccept again.
    if (isAccepted) return;
    setAccepted(true);
    // The timer is not bound to the component's life: once confirmed, onAccept runs even if the
    // sheet goes away within these 200 ms. It also runs before the close, so the caller hears of
    // the acceptance first.
    setTimeout(() => {
      onAccept();
      ScreenOverlayManager.close(modalId);
    }, TICK_TIME);
  };

  return (
    <Sheet style={styles.sheet}>
      <SKTextLabel
        text={kTermsAndConditions}
        fontType="medium"
        fontSize={SKFontSize.size18}
        accessibilityRole="header"
        style={styles.title}
      />
      <View style={[CommonStyles.borderRadiusStandard, CommonStyles.hideOverflow, styles.page]}>
        <TextPage
          source={source}
          isFlush
          allowsScripts={!isText}
          accessibilityLabel={kTermsAndConditions}
          onLoadEnd={() => setLoading(false)}
          style={CommonStyles.flexOne}
        />
        {isLoading && <PageLoading />}
      </View>
      <SKButton text={kConfirm} icon={isAccepted ? SKIconType.checkboxChecked : SKIconType.checkbox} onPress={accept} />
    </Sheet>
  );
}

/**
 * The sheet has to be able to shrink too, or the page inside it would keep its 350 in a low
 * window.
 */
const styles = StyleSheet.create({
  sheet: {flexShrink: 1, padding: SKMargin.m24, gap: SKMargin.m16},
  title: {textDecorationLine: 'underline'},
  // A low window leaves the button its room.
  page: {height: 350, flexShrink: 1},
});
