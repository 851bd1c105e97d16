/*
 * Opens a sheet with tabs of emoji groups and a grid of the chosen group. The index of the tab is
 * the one piece of state, and it picks the array that the grid shows. A press on an emoji closes
 * the sheet and hands the emoji to the callback given to showEmojiPicker.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {CustomButton} from '@/core/ui/CustomButton';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {Sheet} from '@/ui/popups/Sheet';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {EMOJI_GROUPS} from '../emojis';

const COLUMNS = 8;

type EmojiPickerProps = {onSelect: (emoji: string) => void; modalId?: string};

/** Lets the user choose any emoji, in a sheet. */
export function showEmojiPicker(onSelect: (emoji: string) => void): void {
  ScreenOverlayManager.showCustomComponent(EmojiPicker, {onSelect}, true, {
    justifyContent: 'flex-end',
    label: LanguageText.dynamic.kReaction,
  });
}

function EmojiPicker({onSelect, modalId}: EmojiPickerProps) {
  const [chosen, setChosen] = useState(0);
  // The sheet is told to close before onSelect runs, so anything that the callback opens comes
  // after it.
  const choose = (emoji: string) => {
    ScreenOverlayManager.close(modalId);
    onSelect(emoji);
  };
  // The chosen index is also the key of the list. Another tab therefore mounts a new list, which
  // starts at the top instead of keeping the scroll position of the former group.
  return (
    <Sheet>
      {/* Each group is named by its first emoji. */}
      <ScrollableSegment
        data={EMOJI_GROUPS.map(([name]) => name)}
        selectedIndex={chosen}
        onPress={setChosen}
        style={CommonStyles.marginTop8}
      />
      <View style={styles.grid}>
        <RecyclingList
          key={chosen}
          data={EMOJI_GROUPS[chosen]}
          numColumns={COLUMNS}
          keyExtractor={emoji => emoji}
          renderItem={({item}) => (
            <CustomButton
              accessibilityLabel={item}
              onPress={() => choose(item)}
              style={[CommonStyles.flexCenter, styles.emoji]}
            >
              <SKTextLabel text={item} fontSize={26} style={styles.glyph} />
            </CustomButton>
          )}
        />
      </View>
    </Sheet>
  );
}

/**
 * The fixed height keeps the sheet from jumping between groups of different size. It fits five
 * rows of 48 and part of a sixth, which hints at more below.
 */
const styles = StyleSheet.create({grid: {height: 260}, emoji: {height: 48}, glyph: {lineHeight: 34}});
