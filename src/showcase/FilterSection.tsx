/*
 * Opens the app's filter screen with made-up groups. A touch first puts the groups of a type into
 * the store and then navigates with that type. The choices are read back from the same store,
 * where they make up the counts on the buttons.
 */
import {useEffect} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKButton} from '@/core/ui/SKButton';
import {AppFilter} from '@/features/common/AppFilter';
import {ShowcaseStack} from '@/showcase/ShowcaseStack';
import {updateProductCategories} from '@/state/appEvent/appEventSlice';
import {updateFilter} from '@/state/appTemp/appTempSlice';
import {useAppSelector} from '@/state/hooks';
import {store} from '@/state/store';
import {FilterButton} from '@/ui/filter/FilterButton';
import {ownGroup} from '@/ui/filter/filterTexts';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/**
 * Keys count from 0 and texts from 1: options(4, 'Category') runs from "Category0" with "Category
 * 1" to "Category3" with "Category 4".
 */
const options = (count: number, name: string) =>
  Array.from({length: count}, (_option, place) => ({key: `${name}${place}`, value: `${name} ${place + 1}`}));
/**
 * The first three have a category and the last two none, so one group holds both kinds.
 */
const usetags = ['Robotics', 'Climate', 'Health', 'Donaudampfschifffahrtsgesellschaft', 'Law'].map(
  (interest, place) => ({interestid: place + 1, interest, category_name: place < 3 ? 'Topics' : undefined}),
);

/**
 * The types differ in what they strain: several groups at once, 400 tags in one, or texts longer
 * than a line.
 */
const lists = {
  community: [{order: 2, usetags}],
  exhibitor: [
    {order: 1, ...ownGroup('kIndustryText'), data: options(12, 'Industry')},
    {order: 2, ...ownGroup('kCategoriesText'), data: options(4, 'Category')},
    {order: 3, ...ownGroup('kCountryText'), data: options(200, 'Country')},
    {order: 4, ...ownGroup('kSubCategoriesText'), data: options(6, 'Subcategory')},
    {order: -1, title: 'Tags', data: [], usetags},
  ],
  social: [
    {
      order: 1,
      usetags: Array.from({length: 400}, (_tag, place) => ({interestid: place + 1, interest: `#tag${place + 1}`})),
    },
  ],
  product: [
    {
      order: 1,
      ...ownGroup('kCategoriesText'),
      data: options(3, 'A category with a name that needs two lines on a phone'),
    },
  ],
};

/**
 * Category 1 holds the subcategories 1 and 3, Category 2 holds 2 and 4. The names match options of
 * the exhibitor groups, where Subcategory 5 and 6 belong to neither.
 */
const productCategories = ['Category 1', 'Category 2'].map((name, place) => ({
  name,
  master_subcategory_by_categoryid: [{name: `Subcategory ${place + 1}`}, {name: `Subcategory ${place + 3}`}],
}));

export function FilterSection() {
  // The void makes the effect return nothing, as React would take a returned value for its
  // clean-up.
  useEffect(() => void store.dispatch(updateProductCategories(productCategories)), []);
  return <ShowcaseStack start={FilterParts} screens={{AppFilter}} />;
}

function FilterParts() {
  const {navigate} = useRootNavigation();
  const filterList = useAppSelector(state => state.appTemp.filterList);
  // Adds up the selected options over the groups of a type; a type without a list in the store
  // counts as 0.
  const count = (type: string) =>
    filterList[type]?.reduce((sum, {data}) => sum + data.filter(({selected}) => selected).length, 0) ?? 0;
  return (
    <View style={CommonStyles.paddingStandard}>
      {Object.entries(lists).map(([type, value]) => (
        <FilterButton
          key={type}
          text={type}
          count={count(type)}
          style={CommonStyles.alignSelfStart}
          onPress={() => {
            store.dispatch(updateFilter({key: type, value}));
            navigate('AppFilter', {type});
          }}
        />
      ))}
      <SKButton
        type="text"
        text="Browse by industry"
        onPress={() => {
          store.dispatch(updateFilter({key: 'exhibitor', value: lists.exhibitor}));
          // Relies on the industry group being the first: slice(1) collects the titles of the
          // other four.
          const hiddenSections = lists.exhibitor.slice(1).map(({title}) => title);
          navigate('AppFilter', {type: 'exhibitor', browseByText: 'Industry', selectOnlyOne: true, hiddenSections});
        }}
      />
      <SKButton type="text" text="Without groups" onPress={() => navigate('AppFilter', {type: 'sponsor'})} />
    </View>
  );
}
