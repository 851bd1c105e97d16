/*
 * Shows the event's speakers in one of two ways: a list with an optional strip of recommended ones
 * above it, or a pager with one speaker at a time. The user's setting chooses, and the event's
 * stands in for it. The pager reports its page, from which the current speaker is derived for the
 * header and the analytics. List and pager hand the same ref to the bottom bar, which works with
 * whichever is mounted.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useRef, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {clearOfButton} from '@/app/menu/clearOfButton';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {FeaturedStrip} from '@/features/common/components/FeaturedStrip';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selWindowWidth} from '@/state/appSettings/appSettingsSelectors';
import {logGamification} from '@/state/gamification/logGamification';
import {useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useFetchOnFocus} from '@/ui/navigation/useFetchOnFocus';
import {SpeakerListCell} from './components/SpeakerListCell';
import {SpeakerPager} from './components/SpeakerPager';
import {SpeakerStripCard} from './components/SpeakerStripCard';
import {useSpeakerHeader} from './useSpeakerHeader';
import {useSpeakerInfo} from './useSpeakerInfo';

/** From here on one speaker a line would leave most of it empty. */
const WIDE = 600;

/** The speakers of the event, as a list or page by page. */
export function Speaker() {
  const {title = ''} = useRoute<ScreenRoute<'Speaker'>>().params;
  const {speakerList, fetchSpeakers, recommended} = useSpeakerInfo();
  // The user's own choice wins, even if it is false: ?? passes on to the event's setting only for
  // null or undefined. With neither, the pager is shown.
  const isList = useAppSelector(
    state => state.appSettings.speakerViewList ?? Boolean(selEventSettings(state)?.speakerlistview),
  );
  const width = useAppSelector(selWindowWidth);
  // Counts from 0 and is set by the pager. It is put back while drawing as soon as the list shows,
  // and the check for a page other than 0 keeps that from repeating endlessly.
  const [page, setPage] = useState(0);
  const list = useRef(null);

  // The pager begins with the first speaker whenever it opens.
  if (isList && page) setPage(0);
  // The organisers can remove speakers while the last page shows.
  const speakerid = isList ? undefined : speakerList[Math.min(page, speakerList.length - 1)]?.speakerid;
  // If the user is on page 9 of ten speakers and two are removed, the smaller of 9 and 7 picks the
  // last one left. With no speakers the index is -1, which finds nothing, so the id is undefined
  // as it is in the list.
  useSpeakerHeader({title, isList, speakerid});
  useFocusAnalytics('speakers', speakerid);
  // Ties the fetch to the screen's focus, while the pull to refresh calls the same function by
  // hand.
  useFetchOnFocus(fetchSpeakers);
  // The empty dependencies log the visit once for each mount, not again on each redraw or change
  // of page.
  useEffect(() => logGamification('speakers'), []);

  const {kEmptySetAddedPlaceholder, kCheckBackLater} = LanguageText.dynamic;
  // The title can hold several languages. The text for an empty list needs the current one, while
  // the header and the strip get the title as it is.
  const name = Common.parseCurrentLanguageContent(title);
  // An empty set of speakers goes to the list even if the pager is chosen, because the empty
  // notice and the pull to refresh are there. The list has one column up to a width of 600 and two
  // from 601 on. A page of the pager takes nine tenths of the width, 360 out of 400.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={CommonStyles.flexOne}>
        {isList || speakerList.length === 0 ? (
          <RecyclingList
            ref={list}
            data={speakerList}
            keyExtractor={({speakerid: id}) => `${id}`}
            numColumns={width > WIDE ? 2 : 1}
            renderItem={({item}) => <SpeakerListCell item={item} />}
            ListHeaderComponent={
              recommended.ids.length ? (
                <FeaturedStrip
                  {...recommended}
                  title={title}
                  margin={SKMargin.m8}
                  renderCard={id => <SpeakerStripCard key={id} id={id} />}
                />
              ) : undefined
            }
            ListEmptyComponent={
              <ListEmptyComponent
                image={images.blankContents.noUsers}
                {...Common.composeNotFoundText(name, kEmptySetAddedPlaceholder, kCheckBackLater)}
              />
            }
            showsVerticalScrollIndicator={false}
            refreshControl={<AppRefreshControl onRefresh={fetchSpeakers} />}
            contentContainerStyle={
              speakerList.length ? [clearOfButton.aboveBar, !recommended.ids.length && styles.top] : undefined
            }
          />
        ) : (
          <SpeakerPager speakers={speakerList} pageWidth={width * 0.9} scrollRef={list} onPage={setPage} />
        )}
      </View>
      <FloatingButton />
      <BottomBar refList={list} />
    </View>
  );
}

/**
 * Used when there are speakers but no strip of recommended ones above them, so that the first row
 * does not touch the top.
 */
const styles = StyleSheet.create({top: {paddingTop: SKMargin.m8}});
