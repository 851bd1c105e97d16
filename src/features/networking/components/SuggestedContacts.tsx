/*
 * Shows the people suggested to the user in a searchable list, with a floating bar for the filter
 * and for switching between grid and rows. Contacts, search, filter count and dismissals all come
 * from useSuggestedContact; only the chosen layout is kept here. Connection requests stand above
 * the list, and their answers go to the same hook. Hiding somebody passes through a question
 * before the hook's removeContact runs.
 */
import {useCallback, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {LanguageText} from '@/core/language/LanguageText';
import {type SuggestedContactRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {askFirst} from '@/core/ui/askFirst';
import {SKButton} from '@/core/ui/SKButton';
import {DirectoryList} from '@/features/exhibitors/components/DirectoryList';
import {FilterButton} from '@/ui/filter/FilterButton';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {useSuggestedContact} from '../useSuggestedContact';
import {ConnectionRequests} from './ConnectionRequests';
import {type SegmentProps} from './messageSegments';
import {SuggestedContactItem} from './SuggestedContactItem';

const keyOf = ({appuserid}: SuggestedContactRecord) => `${appuserid}`;

/** Whom the user might want to meet, below those who want to meet the user. */
export function SuggestedContacts({refList}: SegmentProps) {
  useFocusAnalytics('network');
  const {contactList, dismissed, filterCount, searched, searchContact, removeContact, ...info} = useSuggestedContact();
  const {fetchContacts, updateRequestStatus} = info;
  // Starts as a grid and lives in this component, so the choice is lost when it unmounts.
  const [isList, setList] = useState(false);
  const {kNoUserFound, kTryDifferentTag, kFilter, kGridText, kListText} = LanguageText.dynamic;

  const askToHide = useCallback(
    (appuserid: number) => {
      // The texts are read when the question is put, not taken from the render. That way they are
      // up to date, and the callback depends on removeContact alone.
      const {kRemoveUser, kYesText, kNoText} = LanguageText.dynamic;
      askFirst({title: kRemoveUser, primary: kYesText, secondary: kNoText}, () => removeContact(appuserid));
    },
    [removeContact],
  );
  // Props shared by the three buttons of the bar, with icon and text in one colour. The filter
  // always passes false, since it isn't one of the two layouts. The const assertion keeps type as
  // the literal 'text' instead of widening it to string.
  const button = (isChosen: boolean) => {
    const color = TextColor(isChosen ? SKColors.theme : SKColors.grey500);
    return {
      type: 'text',
      fontSize: SKFontSize.size14,
      iconStyle: color,
      txtStyle: color,
      style: CommonStyles.flexOne,
    } as const;
  };

  // The wish joins filter count and search into one string, so it changes with either: 2 filters
  // and the search "ann" give "2,ann". Each card learns from the dismissed set whether to turn
  // pale, so a dismissed person needn't leave the rows. A form other than 'list' is drawn as a
  // grid cell.
  return (
    <View style={CommonStyles.flexOne}>
      <DirectoryList
        refList={refList}
        rows={contactList}
        keyOf={keyOf}
        isList={isList}
        renderCard={(item, form) => (
          <SuggestedContactItem
            item={item}
            type={form === 'list' ? 'list' : 'grid'}
            isDismissed={dismissed.has(item.appuserid)}
            onHide={askToHide}
          />
        )}
        wish={[filterCount, searched].join()}
        header={
          <>
            <AppSearchBar defaultValue={searched} onSearch={searchContact} />
            <ConnectionRequests onAnswer={(status, thread) => void updateRequestStatus(status, thread)} />
          </>
        }
        empty={{image: images.blankContents.noUsers, title: kNoUserFound, subtitle: kTryDifferentTag}}
        onRefresh={fetchContacts}
        style={styles.list}
      />
      <View style={[CommonStyles.absoluteBottom, styles.place]}>
        <View style={[CommonStyles.flexRow, CommonStyles.shadow, CommonStyles.narrow, styles.bar, BackgroundColor()]}>
          <FilterButton {...button(false)} text={kFilter} count={filterCount} filter={{type: 'suggested'}} />
          <SKButton
            {...button(!isList)}
            text={kGridText}
            icon={SKIconType.grid}
            aria-selected={!isList}
            onPress={() => setList(false)}
          />
          <SKButton
            {...button(isList)}
            text={kListText}
            icon={SKIconType.list}
            aria-selected={isList}
            onPress={() => setList(true)}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The holder of the bar is wider than the bar itself. With box-none it takes no touches of its
 * own, so the list beside the bar can still be scrolled and pressed.
 */
const styles = StyleSheet.create({
  /** The bar covers nothing at the end. */
  list: {paddingHorizontal: SKMargin.m4, paddingBottom: 96},
  place: {pointerEvents: 'box-none', paddingHorizontal: SKMargin.m32, paddingBottom: SKMargin.m24},
  bar: {borderRadius: 24},
});
