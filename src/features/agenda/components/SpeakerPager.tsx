/*
 * Measures its own height and hands it to one cell per speaker inside a horizontal scroll view.
 * Page size and snap interval are the same width, so a swipe comes to rest on a speaker's start.
 */
import {type Ref, useState} from 'react';
import {View} from 'react-native';

import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {type HorizontalScrollRef, HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {SpeakerGridCell} from './SpeakerGridCell';

type SpeakerPagerProps = {
  speakers: SpeakerRecord[];
  /** Less than the window, so that the next speaker shows at the edge. */
  pageWidth: number;
  /**
   * Belongs to the parent, which can move the pager through it.
   */
  scrollRef: Ref<HorizontalScrollRef>;
  onPage: (page: number) => void;
};

/** The speakers page by page. */
export function SpeakerPager({speakers, pageWidth, scrollRef, onPage}: SpeakerPagerProps) {
  // Zero until the first layout, so the cells first render with height 0 and again once the real
  // height is known.
  const [height, setHeight] = useState(0);
  return (
    <View style={CommonStyles.flexOne} onLayout={({nativeEvent}) => setHeight(nativeEvent.layout.height)}>
      <HorizontalScrollView
        scrollRef={scrollRef}
        pageSize={pageWidth}
        snapToInterval={pageWidth}
        totalPages={speakers.length}
        neighboursOnly
        onPageChange={onPage}
        style={CommonStyles.flexOne}
      >
        {speakers.map((speaker, index) => (
          <SpeakerGridCell
            key={speaker.speakerid}
            item={speaker}
            index={index}
            totalSpeakers={speakers.length}
            height={height}
          />
        ))}
      </HorizontalScrollView>
    </View>
  );
}
