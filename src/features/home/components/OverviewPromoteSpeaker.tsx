/*
 * Offers a way to the PromoteSession screen when three things hold: the user is linked to a
 * speaker, that speaker is found, and the event allows sharing for a speaker with sessions. The
 * linked id leads to the speaker and to the sessions, and the speaker's image becomes the picture
 * of the entry.
 */
import {StyleSheet} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {images} from '@/core/theme/images';
import {AppImage} from '@/core/ui/AppImage';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selSpeakerById, selSpeakerSession} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {PromotionEntry, promotionPicture} from './PromotionEntry';

/** For users who speak in a session. */
export function OverviewPromoteSpeaker() {
  const speakerid = useAppSelector(state => state.appUser.userInfo?.speakeridfk);
  // The id may still be undefined here, as hooks can't wait for the check further down.
  const speaker = useAppSelector(state => selSpeakerById(state, {id: speakerid}));
  // The event's setting is tested first, so the sessions are looked up only where sharing is on.
  // One session is enough.
  const isOffered = useAppSelector(
    state => selEventSettings(state)?.speakerprofileshare && selSpeakerSession(state, {speakerid}).length > 0,
  );
  if (!speakerid || !speaker || !isOffered) return null;
  const {kPromoteYourself, kPromoteYourselfDesc} = LanguageText.dynamic;
  return (
    <PromotionEntry title={kPromoteYourself} description={kPromoteYourselfDesc} route="PromoteSession">
      <AppImage
        source={NetworkAPI.getFilePath(speaker.profileimage, 30)}
        resizeMode="cover"
        isStatic
        style={promotionPicture}
      />
      <AppImage source={images.overview.speaking} isAsset style={styles.speaking} />
    </PromotionEntry>
  );
}

/**
 * Laid over the lower part of the speaker's picture: it comes after that picture among the
 * children and takes no room of its own.
 */
const styles = StyleSheet.create({speaking: {position: 'absolute', bottom: 12, width: 72, height: 30}});
