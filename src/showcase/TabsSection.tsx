/*
 * Shows the tab strips, segments, pager and carousel, mostly with a small component around each
 * that holds its selection. The controls report an index, the state takes it and hands it back as
 * the selected one. Where a button moves a control from outside, it goes through the control's
 * ref. The data mixes short and very long labels, and badges that are large, zero or absent.
 */
import {useRef, useState} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ShowcaseCard} from '@/showcase/ShowcaseCard';
import {type HorizontalScrollRef, HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {ScrollableSegment, type ScrollableSegmentRef} from '@/ui/tabs/ScrollableSegment';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';
import {SKPagination} from '@/ui/tabs/SKPagination';

const sections = ['Info', 'Opening hours', 'Donaudampfschifffahrtsgesellschaft', 'Files', 'Social', 'Team', 'Map'];
/**
 * Each entry differs in what it leaves out: the first has no colour, the last no badge, and one
 * has a badge of 0. Colours come as plain names, as a name with a shade and as an rgb value.
 */
const leads = [
  {name: 'All', badgecount: 128},
  {name: 'Hot', color: 'red', badgecount: 7},
  {name: 'Warm', color: 'orange200', badgecount: 0},
  {name: 'Cold', color: 'rgb(59, 130, 246)'},
];
const pageColors = [SKColors.blue100, SKColors.green300, SKColors.orange300, SKColors.pinkFlamingo];
/**
 * Eight pages from four colours. As each colour occurs twice, the pages take their position as
 * key, not their colour.
 */
const pages = [...pageColors, ...pageColors];

export function TabsSection() {
  // Four margins come off the window: on each side one for the padding of the scrolled page and
  // one for the card. With a margin of 16, a window of 390 leaves 326. Pager, carousel and the
  // two-day strip all derive their sizes from this.
  const width = useWindowDimensions().width - 4 * SKMargin.m16;
  return (
    <>
      <ShowcaseCard title="Tab strips">
        <Strip />
        <Leads />
        <ScrollableSegment data={['Day 1', 'Day 2']} isBorder={false} customWidth={width / 2} textAligin="center" />
      </ShowcaseCard>
      <ShowcaseCard title="Segments">
        <Segments tabs={['Agenda', 'Bookmarks']} first={1} />
        <Segments tabs={['Everyone', '<en>My team</en><fr>Mon équipe</fr>', 'Featherstonehaugh']} first={0} />
      </ShowcaseCard>
      <ShowcaseCard title="Pager">
        <Pager width={width} />
      </ShowcaseCard>
      <ShowcaseCard title="Carousel that goes on by itself">
        <HorizontalScrollView
          autoScroll
          duration={3000}
          pageSize={width * 0.9}
          totalPages={pageColors.length}
          showPagination
        >
          {pageColors.map((color, page) => (
            <View key={page} style={CommonStyles.adjacentGapMedium}>
              <Page color={color} page={page} />
            </View>
          ))}
        </HorizontalScrollView>
        <SKPagination count={4} current={2} showAsBar />
      </ShowcaseCard>
    </>
  );
}

function Strip() {
  // Starts on the fifth tab, so that the strip opens with a selection that is not at its
  // beginning.
  const [selected, setSelected] = useState(4);
  const strip = useRef<ScrollableSegmentRef>(null);
  // Wraps around: after tab 6, the last of seven, comes 7 % 7 = 0.
  const next = (selected + 1) % sections.length;
  return (
    <>
      <ScrollableSegment ref={strip} data={sections} selectedIndex={selected} onPress={setSelected} />
      <SKButton
        type="text"
        text="Next tab"
        onPress={() => {
          // The strip is told through its ref and the state is set as well; a press on the strip
          // itself needs the state alone.
          strip.current?.ext_updateIndex(next);
          setSelected(next);
        }}
      />
    </>
  );
}

function Leads() {
  const [selected, setSelected] = useState(0);
  return <ScrollableSegment data={leads} icons selectedIndex={selected} onPress={setSelected} />;
}

function Segments({tabs, first}: {tabs: string[]; first: number}) {
  // The prop counts when the control is mounted. A later change of it would not move the
  // selection.
  const [current, setCurrent] = useState(first);
  const {width} = useWindowDimensions();
  return <SegmentedControl tabs={tabs} currentIndex={current} onChange={setCurrent} width={width - 2 * SKMargin.m16} />;
}

function Pager({width}: {width: number}) {
  // Must equal firstPage below, since the label shows this value before the pager has reported any
  // page.
  const [rested, setRested] = useState(2);
  const pager = useRef<HorizontalScrollRef>(null);
  return (
    <>
      <HorizontalScrollView
        scrollRef={pager}
        firstPage={2}
        pageSize={width}
        snapToInterval={width}
        totalPages={pages.length}
        neighboursOnly
        showPagination
        onPageChange={setRested}
      >
        {pages.map((color, page) => (
          <Page key={page} color={color} page={page} />
        ))}
      </HorizontalScrollView>
      <View style={[CommonStyles.flexRow, CommonStyles.justifySpaceBetween]}>
        <SKButton type="text" text="First" onPress={() => pager.current?.scrollToPage(0)} />
        <SKTextLabel text={`Rests on ${rested}`} style={CommonStyles.alignSelfCenter} />
        <SKButton type="text" text="Last" onPress={() => pager.current?.scrollToPage(pages.length - 1)} />
      </View>
    </>
  );
}

/**
 * The number shown counts from 0, as scrollToPage does, so the last of eight pages reads 7.
 */
function Page({color, page}: {color: SKColors; page: number}) {
  return (
    <View style={[CommonStyles.flexCenter, CommonStyles.borderRadiusStandard, styles.page, BackgroundColor(color)]}>
      <SKTextLabel text={`${page}`} fontType="bold" fontSize={SKFontSize.size40} color={SKColors.whiteNoChange} />
    </View>
  );
}

const styles = StyleSheet.create({page: {height: 140}});
