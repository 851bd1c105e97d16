import {StyleSheet} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';
import {SideStrip} from '@/platform/SideStrip';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {SpeakerEntry} from './SpeakerEntry';

/** A session's speakers side by side. Touches go to the card around them. */
export function SpeakerStrip({speakerids}: {speakerids: number[] | null | undefined}) {
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker', linkedIds: speakerids ?? []}));
  if (speakers.length < 2) return speakers[0] ? <SpeakerEntry speaker={speakers[0]} /> : null;
  return (
    <SideStrip style={styles.strip}>
      {speakers.map((speaker, place) => (
        // Named by their places, the entries are used again when the card shows another session.
        <SpeakerEntry key={place} speaker={speaker} />
      ))}
    </SideStrip>
  );
}

const styles = StyleSheet.create({strip: {gap: SKMargin.m16}});
