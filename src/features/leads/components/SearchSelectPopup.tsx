/*
 * Shows a sheet with a search bar and the results of useAdminPush, grouped under headings. The bar
 * hands its text to the hook, the hook's redirectContent is flattened into one list of headings
 * and rows, and a press gives the row and its section's title to the caller and closes the sheet.
 * A failed search shows a retry in place of an empty list.
 */
import {useMemo} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {type TargetRow} from '@/state/operations/organiserOperations';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {Sheet} from '@/ui/popups/Sheet';
import {useAdminPush} from '../useAdminPush';

export type SearchSelectRequest = {onPress: (kind: string, row: TargetRow) => void};

/**
 * A line without a row is the heading of its kind; the list's keys, item types and drawing all go
 * by that.
 */
type Line = {kind: string; row?: TargetRow};

/** A sheet that finds something of the event to which a push leads. */
export function SearchSelectPopup({onPress, modalId}: SearchSelectRequest & {modalId?: string}) {
  const {redirectContent, displayTextBySection, searchContentForPushInternalLink, hasFailed, searchAgain} =
    useAdminPush();
  // A section with two rows becomes three lines. A section without rows still gives its heading,
  // so the list is empty only when there are no sections at all.
  const lines = useMemo(
    () => redirectContent.flatMap(({title: kind, data}): Line[] => [{kind}, ...data.map(row => ({kind, row}))]),
    [redirectContent],
  );
  return (
    <Sheet>
      <View style={styles.sheet}>
        <AppSearchBar
          autoFocus
          placeholder={LanguageText.dynamic.kTypeSearchSelect}
          onSearch={searchContentForPushInternalLink}
        />
        <RecyclingList
          data={lines}
          keyExtractor={({kind, row}, index) =>
            row ? `${kind} ${displayTextBySection(kind, row, true)} ${index}` : kind
          }
          getItemType={({row}) => (row ? 'row' : 'heading')}
          ListEmptyComponent={hasFailed ? <NoAnswer onRetry={searchAgain} /> : undefined}
          renderItem={({item: {kind, row}}) =>
            row ? (
              <CustomButton
                onPress={() => {
                  // The caller gets the row first; were it to throw, the sheet would stay open.
                  onPress(kind, row);
                  ScreenOverlayManager.close(modalId);
                }}
                style={styles.row}
              >
                <SKTextLabel text={displayTextBySection(kind, row)} shouldParse fontSize={SKFontSize.size14} />
              </CustomButton>
            ) : (
              <SKTextLabel
                text={kind.toUpperCase()}
                fontType="bold"
                fontSize={SKFontSize.size12}
                color={SKColors.grey400}
                style={styles.heading}
              />
            )
          }
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  sheet: {height: 500},
  heading: {paddingHorizontal: SKMargin.m16, paddingTop: SKMargin.m16},
  row: {paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m12, minHeight: 44},
});
