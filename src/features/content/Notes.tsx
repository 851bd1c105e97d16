/*
 * Lists the user's notes with a search field, an export and a button for a new note.
 * `useNotesInfo` supplies the filtered rows and takes the search text, while a refresh goes
 * through the store. That refresh runs on a pull and once by itself, some time after the screen
 * has opened. The export stands apart from the list: it asks for a table of its own and shares it
 * as a file.
 */
import {useCallback, useEffect} from 'react';
import {View} from 'react-native';

import {clearOfButton} from '@/app/menu/clearOfButton';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {Common} from '@/core/common/Common';
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {later} from '@/core/stay';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {fetchUserNotes} from '@/state/appUser/appUserThunks';
import {useAppDispatch} from '@/state/hooks';
import {exportInformations} from '@/state/operations/profileOperations';
import {showError} from '@/state/operations/showError';
import {NavButtonType} from '@/ui/header/NavButtonType';
import {useHeader} from '@/ui/header/useHeader';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {NoteItem} from './components/NoteItem';
import {useNotesInfo} from './useNotesInfo';

/**
 * Exports what the back end returns, not the rows on the screen, so a search has no influence on
 * the file.
 */
async function exportNotes(): Promise<void> {
  const table = await exportInformations('notes', 'export');
  // Only `undefined` counts as a failure here. Another empty answer, such as an empty string, ends
  // without a file and without a message.
  if (table) await Common.writeToFileWithShare(table, 'usernotes.csv');
  else if (table === undefined) showError(LanguageText.dynamic.kExportFailed);
}

/** Everything that the user has noted at the event. */
export function Notes() {
  const {navigate} = useRootNavigation();
  const dispatch = useAppDispatch();
  const {filteredNotes, searchNotes, noteCount} = useNotesInfo();

  // Has to keep its identity, because the effect below depends on it: a new function on each
  // render would start the timer over again.
  const refresh = useCallback(() => void dispatch(fetchUserNotes()), [dispatch]);
  // Only once: a new list ends the search, of which one note after the other may be opened.
  useEffect(() => {
    // The notes already in the store show in the meantime. Leaving the screen earlier clears the
    // timer, so nothing is fetched for a closed screen.
    const timer = later(APP_CONFIGS.fetchTimeout, refresh);
    return () => clearTimeout(timer);
  }, [refresh]);
  // Without notes there is nothing to export, so the save button is left out.
  const hasNotes = noteCount > 0;
  useHeader({
    text: LanguageText.dynamic.kNotesText,
    left: NavButtonType.Cross,
    right: NavButtonType.Search,
    secondRight: hasNotes ? NavButtonType.Save : undefined,
    actions: {[NavButtonType.Save]: () => void exportNotes()},
  });

  const {kNotesText, kSearchNotes, kNoteEmptyList, kNewNote} = LanguageText.dynamic;
  return (
    <View style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <View style={[CommonStyles.flexOne, CommonStyles.narrow]}>
        <AppSearchBar placeholder={kSearchNotes} onSearch={searchNotes} style={CommonStyles.marginHorizontal12} />
        <RecyclingList
          data={filteredNotes}
          keyExtractor={({id}) => `${id}`}
          renderItem={({item}) => <NoteItem item={item} />}
          ListEmptyComponent={
            <ListEmptyComponent
              image={images.blankContents.noNotes}
              title={Common.composeNotFoundText(kNotesText).title}
              subtitle={kNoteEmptyList}
            />
          }
          keyboardDismissMode="on-drag"
          showsVerticalScrollIndicator={false}
          refreshControl={<AppRefreshControl onRefresh={refresh} />}
          contentContainerStyle={clearOfButton.atFoot}
        />
      </View>
      <FloatingButton label={kNewNote} onPress={() => navigate('NotesDetail')} />
    </View>
  );
}
