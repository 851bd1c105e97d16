/*
 * Tries out the pickers, input sheets, search bars, filters, tags and icons. Most samples end in a
 * toast that shows the value handed back, while the country, the date and the search text are kept
 * in state and shown again on the page. The sample data is built once at module level, and code
 * below relies on that: countries are found by index and tags are compared by identity.
 */
import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {type InterestRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {ShowcaseCard} from '@/showcase/ShowcaseCard';
import {showDatePicker} from '@/ui/dates/SKDatePicker';
import {FilterButton} from '@/ui/filter/FilterButton';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';
import {SKTextInput} from '@/ui/input/SKTextInput';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {showPicker} from '@/ui/pickers/showPicker';
import {TagsView} from '@/ui/pickers/TagsView';
import {AppBlur} from '@/ui/popups/AppBlur';
import {showInputPopup} from '@/ui/popups/showInputPopup';

/**
 * Takes a single string, so it can be passed directly as a callback. From the action pickers it
 * receives the id, so choosing Edit shows "edit" and not the title.
 */
const toast = (title: string) => SKToastMsg.showToast({title, type: 'success'});

/**
 * The id equals the place in the array, and the country field depends on that when it reads
 * countries[country]. Sorting or filtering this list would make the field show another title.
 * Titles count from 1, so id 120 is "Country 121 of the world".
 */
const countries = Array.from({length: 276}, (_country, id) => ({id, title: `Country ${id + 1} of the world`}));
/**
 * The second title is long on purpose of the layout: it has to wrap or be cut. The const assertion
 * keeps 'destructive' a literal type, where a plain string would be widened.
 */
const actions = [
  {id: 'edit', title: 'Edit', icon: SKIconType.editPencil},
  {id: 'share', title: 'Share with the people of your own organisation who could not come', icon: SKIconType.share},
  {id: 'delete', title: 'Delete', icon: SKIconType.trash, type: 'destructive' as const},
];

const names = ['Robotics', 'Climate', 'Donaudampfschifffahrtsgesellschaft', 'AI', 'Health', 'Energy', 'Law'];
/**
 * The ids start at 1 and follow the order of names. Places 0 to 2 fall under Topics, 3 and 4 have
 * no category, and 5 and 6 fall under Markets, so the view with categories also has to place tags
 * that have none.
 */
const tags: InterestRecord[] = names.map((interest, place) => ({
  interestid: place + 1,
  interest,
  category_name: place < 3 ? 'Topics' : place < 5 ? undefined : 'Markets',
}));

export function PickersSection() {
  // Holds an id that doubles as an index. It must stay between 0 and 275, because the field reads
  // title from the entry without a check. The picker gets it as selected and writes the new id
  // straight back.
  const [country, setCountry] = useState(120);
  // Both search bars write to this one text, so the label shows whichever searched last.
  const [searched, setSearched] = useState('');
  const [date, setDate] = useState(new Date());
  return (
    <>
      <ShowcaseCard
        title="Pickers"
        actions={{
          // Passes the same actions as the next button, but without the second argument of
          // showPicker, a title or a selected row, so the two presentations can be compared.
          Actions: () => showPicker({data: actions, onSelect: toast}),
          'In the middle': () =>
            showPicker({title: 'What next?', data: actions, selected: 'edit', onSelect: toast}, true),
          'Rows of their own': () =>
            showPicker({
              data: countries.map(item => ({...item, customView: TallRow})),
              itemHeight: 100,
              onSelect: toast as never,
            }),
          // The current date is itself the label of the button and changes once a new one is
          // confirmed. The minimum is taken at the press and not at the first render, so it does
          // not grow old while the page stays open.
          [date.toLocaleString()]: () => showDatePicker({date, minimumDate: new Date(), onConfirm: setDate}),
        }}
      >
        <SKTextInput
          title="Country"
          type="dropdown"
          value={countries[country].title}
          onFocus={() => showPicker({title: 'Country', data: countries, selected: country, onSelect: setCountry})}
        />
      </ShowcaseCard>
      <ShowcaseCard
        title="Input sheets"
        actions={{
          // The two sheets differ in their id and in how they introduce themselves: this one has a
          // title and a description, the other passes details with a name. Both hand their result
          // to toast.
          Code: () =>
            showInputPopup({
              id: 'code',
              title: 'Verification code',
              description: 'The staff at the booth will tell you.',
              placeholder: 'Code',
              btnText: 'Verify',
              onPress: toast,
            }),
          // Shows the longer form of input, with several lines and a limit of 200.
          Note: () =>
            showInputPopup({
              id: 'note',
              details: {name: 'Northern Lights Cooperative'},
              placeholder: 'Your message',
              multiline: true,
              maxLength: 200,
              btnText: 'Send',
              onPress: toast,
            }),
        }}
      />
      <ShowcaseCard title="Search and filter">
        <AppSearchBar onSearch={setSearched} style={CommonStyles.noMargin} />
        <AppSearchBar onSearch={setSearched} location="nav" />
        <SKTextLabel text={`Searched: ${searched}`} fontSize={SKFontSize.size14} />
        <View style={[CommonStyles.flexRow, styles.row]}>
          <FilterButton count={0} onPress={() => toast('Filter')} />
          <FilterButton count={3} onPress={() => toast('Filter')} />
          <FilterButton count={12} text="Filter" onPress={() => toast('Filter')} />
        </View>
      </ShowcaseCard>
      <Tags />
      <ShowcaseCard title="Icons of any source">
        <View style={[CommonStyles.row, styles.row]}>
          <CustomIconImage source='{"title": "ticket"}' size={24} />
          <CustomIconImage source='{"title": "question-circle"}' size={24} color={SKColors.green300} />
          <CustomIconImage source='{"title": "linkedin"}' size={24} color={SKColors.grey700} />
          <CustomIconImage source='{"title": "no-such-icon"}' size={24} />
          <CustomIconImage source="{broken" size={24} />
          <CustomIconImage source={images.appLogo} size={24} />
          <CustomIconImage icon={SKIconType.trophy} size={24} color={SKColors.orange300} />
        </View>
      </ShowcaseCard>
      <ShowcaseCard title="Dark layer">
        <AppBlur style={CommonStyles.paddingStandard}>
          <SKTextLabel text="Stands out" color={SKColors.whiteNoChange} />
        </AppBlur>
      </ShowcaseCard>
    </>
  );
}

/**
 * Fills the place of a normal row through customView and takes no props, so the rows look alike
 * whatever the country. Its height of 100 has to match the itemHeight given to showPicker; change
 * the two together.
 */
function TallRow() {
  return (
    <View style={[CommonStyles.justifyCenter, styles.tall]}>
      <SKTextLabel text="Anything" fontType="bold" />
      <SKTextLabel text="can be a row" fontSize={SKFontSize.size12} color={SKColors.grey400} />
    </View>
  );
}

function Tags() {
  // Starts with Climate and Energy, one from each category. Two of the views below share this
  // state, so a tag chosen in one is also chosen in the other.
  const [chosen, setChosen] = useState([tags[1], tags[5]]);
  // Removes a chosen tag or adds a new one at the end. The comparison is by object identity, so it
  // needs the very objects from tags; a copy with the same interestid would be added a second
  // time. Working from held keeps quick presses from overwriting each other.
  const toggle = (tag: InterestRecord) =>
    setChosen(held => (held.includes(tag) ? held.filter(other => other !== tag) : [...held, tag]));
  return (
    <ShowcaseCard title="Tags">
      <TagsView arrTags={tags} limit={2} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <TagsView arrTags={tags} arrSelected={chosen} onSelect={toggle} />
      </ScrollView>
      <TagsView arrTags={tags} limit={1} type="fill" fontSize={SKFontSize.size12} />
      <TagsView arrTags={tags} arrSelected={chosen} showCategories showIcons onSelect={toggle} />
    </ShowcaseCard>
  );
}

/**
 * The height of tall is one half of the pair with itemHeight, which fixes the row height for the
 * picker.
 */
const styles = StyleSheet.create({row: {gap: SKMargin.m24}, tall: {height: 100}});
