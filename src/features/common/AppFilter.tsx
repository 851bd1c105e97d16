/*
 * Draws the filter screen as one flat list of rows, over a draft that useFilterDraft keeps.
 * Presses on headings, tags, dropdowns and options go to the draft's functions, and the changed
 * groups and rows come back on the next render. Normally the header applies or resets the draft;
 * when browsing by one group it only offers a title and a cross.
 */
import {useRoute} from '@react-navigation/native';
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {groupText} from '@/ui/filter/filterTexts';
import {HeaderAction} from '@/ui/header/HeaderAction';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {FilterDropdown} from './components/FilterDropdown';
import {FilterItem} from './components/FilterItem';
import {FilterItemHeader} from './components/FilterItemHeader';
import {FilterTags} from './components/FilterTags';
import {type FilterRow} from './filterDraft';
import {useFilterDraft} from './useFilterDraft';

/**
 * Given to the list as the item type, so that a row's view is reused only for rows of the same
 * layout.
 */
const kindOf = ({kind}: FilterRow) => kind;
const isHeading = (row: FilterRow) => row.kind === 'heading';

/** Sets the filter of a list, or lets the user browse the list by one of its groups. */
export function AppFilter() {
  const {params} = useRoute<ScreenRoute<'AppFilter'>>();
  const {browseByText} = params;
  const {groups, collapsed, rows, pressGroup, pressTag, pressOption, choose, apply, reset} = useFilterDraft(params);

  // The group to browse may not be among the groups yet. Its title alone then goes through
  // groupText, so the header has a text from the start. Without browseByText the result is falsy,
  // which selects the ordinary filter header.
  const browsed = browseByText && groupText(groups.find(({title}) => title === browseByText) ?? {title: browseByText});
  const {kSelect, kApplyText, kResetAllText, kFilterBy, kNoContentGeneric, kNoContentSubtext} = LanguageText.dynamic;
  useHeader(
    browsed
      ? {text: `${kSelect} ${browsed}`, left: NavButtonType.Cross}
      : {
          left: <HeaderAction text={kApplyText} onPress={apply} />,
          right: <HeaderAction text={kResetAllText} onPress={reset} />,
        },
  );

  // Choices live in groups and not in the rows, so groups also goes in as extraData: otherwise a
  // press that leaves the rows as they are would not redraw them.
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey10)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <RecyclingList
          data={rows}
          extraData={groups}
          keyExtractor={({key}) => key}
          getItemType={kindOf}
          isHeading={isHeading}
          stickyHeadings
          ListEmptyComponent={ListEmptyComponent({title: kNoContentGeneric, subtitle: kNoContentSubtext})}
          renderItem={({item: row}) => {
            // Rows carry positions instead of data: a row with group 1 and option 0 shows
            // groups[1].data[0]. Rows and groups must therefore come from the same draft, or the
            // positions would point at other entries.
            const group = groups[row.group];
            switch (row.kind) {
              // The count is taken from the group itself, so it stays right while the group is
              // collapsed and its options are out of sight.
              case 'heading':
                return (
                  <FilterItemHeader
                    title={`${kFilterBy} ${groupText(group)}`}
                    count={group.data.filter(({selected}) => selected).length}
                    collapsed={collapsed.includes(row.group)}
                    group={row.group}
                    onPress={pressGroup}
                  />
                );
              // One row holds all the tags of a group. A group without usetags gets an empty list.
              case 'tags':
                return (
                  <FilterTags tags={group.usetags ?? []} options={group.data} group={row.group} onPress={pressTag} />
                );
              // The whole group is a single row here too, which is why the options go in together
              // and no position of an option is needed.
              case 'dropdown':
                return (
                  <FilterDropdown title={groupText(group)} options={group.data} group={row.group} onChoose={choose} />
                );
              // Only this kind has a row for each option. When browsing, the selection mark is
              // hidden, as a press there is a way into the list and not a choice to look back on.
              case 'option':
                return (
                  <FilterItem
                    item={group.data[row.option]}
                    group={row.group}
                    option={row.option}
                    hideSelection={Boolean(browseByText)}
                    onPress={pressOption}
                  />
                );
            }
          }}
        />
      </View>
    </View>
  );
}
