/*
 * Tells the person that the badge is on its way and offers two ways onward: the button, and a
 * countdown that is left out when `stays` is set. Both call the same `onEnd`, so the caller can't
 * tell which of them it was. The length of the wait comes from the kiosk settings in the store.
 * DeskCard gets the three texts joined into one, so that they are announced together.
 */
import {StyleSheet} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {ClosingIn} from './ClosingIn';
import {DeskCard} from './DeskCard';

const USUAL_TIMEOUT = 5;

/** Sends the person on to the printer. */
export function BadgePrinted({stays, onEnd}: {stays: boolean; onEnd: () => void}) {
  // `??` falls back to 5 only for null and undefined, so a stored 0 gets through; `Math.max(1,
  // seconds)` below then makes it 1.
  const seconds = useAppSelector(state => state.appOther.kiosksettings?.print_next_timeout ?? USUAL_TIMEOUT);
  const {kCongratulationskiosktext, kBadgeisbeingprinted, kClaimyourbadge, kPrintanother} = LanguageText.dynamic;
  return (
    <DeskCard says={`${kCongratulationskiosktext} ${kBadgeisbeingprinted} ${kClaimyourbadge}`}>
      <AppImage source={images.kiosk.success} isAsset style={styles.picture} />
      <SKTextLabel
        text={kCongratulationskiosktext}
        fontType="bold"
        fontSize={SKFontSize.size24}
        textAlign="center"
        accessibilityRole="header"
      />
      <SKTextLabel text={kBadgeisbeingprinted} textAlign="center" />
      <SKTextLabel text={kClaimyourbadge} textAlign="center" color={SKColors.grey400} />
      {!stays && <ClosingIn seconds={Math.max(1, seconds)} onEnd={onEnd} />}
      <SKButton text={kPrintanother} onPress={onEnd} style={[CommonStyles.alignSelfStretch, styles.button]} />
    </DeskCard>
  );
}

const styles = StyleSheet.create({picture: {width: 80, height: 80}, button: {minWidth: 280}});
