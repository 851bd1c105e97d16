/*
 * Shows a pinned tab strip and a scrolling page that drive each other. An offset from the page is
 * turned into a section index, which goes to the strip through its ref and to the state; a press
 * on a tab scrolls the page and selects at once. Both directions rest on the two fixed heights, so
 * these must match what is laid out. Each section also holds a row of booths, which open a popover
 * at the place measured for the pressed one.
 */
import {useRef, useState} from 'react';
import {type LayoutRectangle, type ScrollView, StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {PinnedScrollView} from '@/ui/lists/PinnedScrollView';
import {Popover} from '@/ui/popups/Popover';
import {ScrollableSegment, type ScrollableSegmentRef} from '@/ui/tabs/ScrollableSegment';

/**
 * Used by the styles below and by the scroll arithmetic alike. A section whose real height
 * differed would shift the tab for every section after it.
 */
const HEADER = 160;
const SECTION = 420;
const names = ['Info', 'Opening hours', 'Products', 'Files', 'Social media', 'Team', 'Floor plan'];

/** A page of sections as companies have them: scrolling moves the tabs, and a tab scrolls. */
export function PinnedSection() {
  const [selected, setSelected] = useState(0);
  const page = useRef<ScrollView>(null);
  const tabs = useRef<ScrollableSegmentRef>(null);
  // Set by a press for a second, so that the offsets reported during the animated scroll don't
  // select the tabs it passes on the way. A ref will do, as nothing drawn depends on it.
  const isPressed = useRef(false);

  const select = (index: number) => {
    tabs.current?.ext_updateIndex(index);
    setSelected(index);
  };
  return (
    <PinnedScrollView
      ref={page}
      header={<View style={[styles.header, BackgroundColor(SKColors.theme)]} />}
      pinned={
        <ScrollableSegment
          ref={tabs}
          data={names}
          selectedIndex={selected}
          onPress={index => {
            isPressed.current = true;
            setTimeout(() => (isPressed.current = false), 1000);
            page.current?.scrollTo({y: HEADER + index * SECTION, animated: true});
            select(index);
          }}
        />
      }
      onOffset={offset => {
        // Offset 580, where a press on tab 1 scrolls to, gives floor(421 / 420) = 1. The added 1
        // lets 579 count as well, should the scroll end a fraction short. Over the header the
        // quotient is negative and is raised to 0.
        const index = Math.max(0, Math.floor((offset - HEADER + 1) / SECTION));
        if (!isPressed.current && index !== selected) select(index);
      }}
    >
      {names.map(name => (
        <View key={name} style={[CommonStyles.paddingStandard, styles.section]}>
          <SKTextLabel text={name} fontType="bold" fontSize={SKFontSize.size20} />
          <Booths />
        </View>
      ))}
    </PinnedScrollView>
  );
}

function Booths() {
  const [from, setFrom] = useState<LayoutRectangle>();
  // Grows 1, 4, 7 with each "More". It lives here and not in the popover, so it outlasts closing.
  const [lines, setLines] = useState(1);
  const booths = useRef<(View | null)[]>([]);
  // Measures at the moment of opening, since the page may have scrolled. A new rectangle while the
  // popover is open, as from "Go to booth C", moves its anchor; undefined closes it.
  const open = (place: number) =>
    booths.current[place]?.measureInWindow((x, y, width, height) => setFrom({x, y, width, height}));
  return (
    <View style={[CommonStyles.flexRow, CommonStyles.justifySpaceBetween, CommonStyles.marginVertical24]}>
      {['A', 'B', 'C'].map((name, place) => (
        <CustomButton
          key={name}
          ref={booth => {
            booths.current[place] = booth;
          }}
          onPress={() => open(place)}
          style={[CommonStyles.flexCenter, styles.booth, BackgroundColor(SKColors.grey200)]}
        >
          <SKTextLabel text={name} />
        </CustomButton>
      ))}
      {from && (
        <Popover from={from} isVisible onClose={() => setFrom(undefined)}>
          <View style={[CommonStyles.paddingStandard, styles.note]}>
            {Array.from({length: lines}, (_line, place) => (
              <SKTextLabel key={place} text={`Line ${place + 1}`} />
            ))}
            <SKButton type="text" text="More" onPress={() => setLines(lines + 3)} />
            <SKButton type="text" text="Go to booth C" onPress={() => open(2)} />
          </View>
        </Popover>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {height: HEADER},
  section: {height: SECTION},
  booth: {width: 56, height: 56},
  note: {width: 240},
});
