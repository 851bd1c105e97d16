/*
 * Lays out one exhibitor's page as a header, a pinned strip of tabs and a body built from the
 * exhibitor's own form. The stored row gives the id, name and text, while a hook loads the
 * sections, staff, map and categories and also serves the pull to refresh. The tabs object ties
 * the parts together: it receives the header's height, the column's layout, a marker for each
 * heading and the scroll offset, and it tells the strip which tab is selected.
 */
import {useContext} from 'react';
import {View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {LanguageText} from '@/core/language/LanguageText';
import {type InteractiveMapRecord} from '@/core/records/contentRecords';
import {type RowOf} from '@/core/storage/schema';
import {type ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AccessDenied} from '@/ui/lists/AccessDenied';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {PinnedScrollView} from '@/ui/lists/PinnedScrollView';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {TagsView} from '@/ui/pickers/TagsView';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {CompanyBody} from './components/CompanyBody';
import {DetailEntry} from './components/DetailEntry';
import {ExhibitorHeader} from './components/ExhibitorHeader';
import {SectionCard} from './components/SectionCard';
import {useCompanyPage} from './useCompanyPage';
import {useExhibitorDetailsInfo} from './useExhibitorDetailsInfo';
import {useSectionTabs} from './useSectionTabs';

/** An exhibitor's page: the sections of its own profile form, each with a tab. */
export function ExhibitorDetailsUI({details}: {details: RowOf<typeof ExhibitorModel>}) {
  const {landscape} = useContext(ThemeContext);
  const {exhibitorid: id, name, about} = details;
  const {navigate} = useRootNavigation();
  // The whole object is handed on to the body as well, so the page and its parts work with one
  // load of the details.
  const page = useExhibitorDetailsInfo(id);
  const {sections, associatedusers, map, productCategory} = page.details;
  const tabs = useSectionTabs();
  useCompanyPage('exhibitor', id, name);

  const {kInfo, kProductCategoryText} = LanguageText.dynamic;
  // Headings and fields come mixed in one list, and only the headings get tabs. The filter keeps
  // the same objects, which is why indexOf can find a heading's place again below. With A, a field
  // and B, the strip shows Info, A, B, while the markers of A and B are numbered 0 and 1: one less
  // than their tabs.
  const headings = sections.filter(({typename}) => typename === 'section');
  // The map may be undefined, and then a press does nothing. Otherwise the exhibitor's type and id
  // travel along with the map to its screen.
  const openMap = (found: InteractiveMapRecord | undefined) => {
    if (found) navigate('InteractiveMap', {map: found, redirecttype: 'exhibitor', redirectid: id});
  };
  // A heading is drawn here as an empty view that only marks a position. Both the markers and the
  // column need collapsable off, since Android would otherwise drop views that draw nothing, and
  // there would be nothing left to measure.
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <PinnedScrollView
        ref={tabs.refs.page}
        refreshControl={<AppRefreshControl onRefresh={page.refresh} />}
        onOffset={tabs.follow}
        contentContainerStyle={landscape && CommonStyles.tabletSpecific}
        header={
          <ExhibitorHeader
            type="exhibitor"
            details={details}
            associatedUsers={associatedusers}
            interactiveMap={map}
            onLayoutHeight={tabs.setHeaderHeight}
            onPressMap={openMap}
          />
        }
        pinned={
          <ScrollableSegment
            ref={tabs.refs.strip}
            data={[kInfo, ...headings.map(({label}) => label)]}
            selectedIndex={tabs.selected}
            onPress={tabs.press}
          />
        }
      >
        <View
          ref={tabs.refs.column}
          collapsable={false}
          onLayout={tabs.measure}
          style={[CommonStyles.paddingHorizontal12, {paddingBottom: 20}]}
        >
          <CompanyBody type="exhibitor" id={id} name={name} about={about} staff={associatedusers} page={page}>
            {productCategory.length > 0 && (
              <SectionCard title={kProductCategoryText}>
                <TagsView
                  arrTags={productCategory}
                  onSelect={({interest}) => navigate('ExhibitorByTags', {tag: interest, type: 'category'})}
                />
              </SectionCard>
            )}
            {sections.map((entry, index) =>
              entry.typename === 'section' ? (
                <View key={index} collapsable={false} ref={marker => tabs.setMarker(headings.indexOf(entry), marker)} />
              ) : (
                <DetailEntry key={index} entry={entry} type="exhibitor" id={id} />
              ),
            )}
          </CompanyBody>
        </View>
      </PinnedScrollView>
      <AccessDenied menu="exhibitor" />
    </SafeAreaView>
  );
}
