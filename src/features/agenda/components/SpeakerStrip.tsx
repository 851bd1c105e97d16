import {ScrollView, StyleSheet} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';
import {selSpeakerList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {SpeakerEntry} from './SpeakerEntry';

/** A session's speakers side by side. Touches go to the card around them. */
export function SpeakerStrip({speakerids}: {speakerids: number[] | null | undefined}) {
  const speakers = useAppSelector(state => selSpeakerList(state, {type: 'speaker', linkedIds: speakerids ?? []}));
  if (speakers.length < 2) return speakers[0] ? <SpeakerEntry speaker={speakers[0]} /> : null;
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {speakers.map(speaker => (
        <SpeakerEntry key={speaker.speakerid} speaker={speaker} />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({strip: {gap: SKMargin.m16}});
