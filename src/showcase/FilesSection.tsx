/*
 * Shows the file field of a form filled, empty and read-only, inside a stack that also holds the
 * screen for adding files. The filled and the read-only field share one state, so a change in the
 * first shows in the other.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

import {type FormFieldValue} from '@/core/records/formRecords';
import {SKMargin} from '@/core/theme/sizes';
import {AddFiles} from '@/features/profile/AddFiles';
import {FileInput} from '@/features/profile/components/FileInput';
import {ShowcaseCard} from './ShowcaseCard';
import {ShowcaseStack} from './ShowcaseStack';

/**
 * Kept outside the component, so the stack gets the same object on each render.
 */
const screens = {AddFiles};

/** The files of a form, which are added on a screen of their own. */
export function FilesSection() {
  return <ShowcaseStack start={Fields} screens={screens} />;
}

function Fields() {
  // Two files of the three allowed are there from the start, which leaves room for one more.
  const [value, setValue] = useState<FormFieldValue>([
    'morvella/2417/documents/knots.pdf',
    'morvella/2417/documents/tides.pdf',
  ]);
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <ShowcaseCard title="Files">
        <FileInput item={{label: 'Documents', maxupload: 3, value}} type="speaker" onAnswer={setValue} />
      </ShowcaseCard>
      <ShowcaseCard title="Without files">
        <FileInput item={{label: 'Documents', maxupload: 3}} type="speaker" onAnswer={() => undefined} />
      </ShowcaseCard>
      <ShowcaseCard title="Fixed">
        <FileInput
          item={{label: 'Documents', maxupload: 3, value, isreadonly: true}}
          type="speaker"
          onAnswer={() => undefined}
        />
      </ShowcaseCard>
    </ScrollView>
  );
}

const styles = StyleSheet.create({content: {padding: SKMargin.m16, gap: SKMargin.m24}});
