/*
 * Shows the pictures of a note in a horizontal strip and, while editing, lets the user remove them
 * or add more. The list belongs to the caller: touches are reported through onAdd and onRemove,
 * and the strip changes when new pictures come back as props. Pictures with a path and no uri can
 * be opened in the media viewer. While editing, a change in the number of pictures scrolls the
 * strip to its end, where the add tile stands.
 */
import {useEffect, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type NotePictureRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {MediaItem} from '@/ui/media/MediaItem';
import {openMedia} from '@/ui/media/openMedia';
import {MOST_PICTURES} from '../notePictures';

type NotePicturesProps = {
  /**
   * An entry with a uri is drawn from that uri, even if it has a path too.
   */
  pictures: NotePictureRecord[];
  /**
   * Brings out the remove buttons and the add tile, and keeps the strip visible even with no
   * pictures.
   */
  isEditing: boolean;
  /** What is added or removed now would not be saved. */
  isSaving: boolean;
  /**
   * Not offered once the list has reached MOST_PICTURES.
   */
  onAdd: () => void;
  /**
   * Gets the same picture object that was passed in, so the caller can find it by identity.
   */
  onRemove: (picture: NotePictureRecord) => void;
};

/**
 * Milliseconds. The effect runs when the new tile may not be laid out yet, and scrolling at once
 * could stop short of it.
 */
const SHOW_AFTER = 100;

/** The pictures of a note side by side. */
export function NotePictures({pictures, isEditing, isSaving, onAdd, onRemove}: NotePicturesProps) {
  const strip = useRef<ScrollView>(null);
  const {length} = pictures;
  // Runs when editing starts and when the count changes, so a removal scrolls to the end too.
  // Swapping one picture for another leaves the length as it was and does not scroll.
  useEffect(() => {
    if (!isEditing || !length) return undefined;
    const timer = setTimeout(() => strip.current?.scrollToEnd({animated: true}), SHOW_AFTER);
    // Drops a pending scroll when the count changes again or the strip goes away.
    return () => clearTimeout(timer);
  }, [isEditing, length]);

  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!isEditing && !length) return null;
  const {KAddPhotosText, kDeleteText} = LanguageText.dynamic;
  const mediaList = pictures.flatMap(({path, uri}) => (path && !uri ? path : []));
  const tile = [
    styles.tile,
    CommonStyles.borderRadiusStandard,
    CommonStyles.hideOverflow,
    BorderColor(SKColors.grey100),
  ];
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.strip}
      contentContainerStyle={styles.tiles}
    >
      {pictures.map((picture, place) => {
        // The viewer gets the pictures that have a path and no uri, so its index can differ from
        // the place in the strip. With path a, a uri and path b, mediaList is [a, b], and touching
        // b at place 2 opens index 1. A picture with a uri gets no onPress.
        const {path, uri, mime = 'image/jpeg'} = picture;
        return (
          <View key={uri ?? path ?? place} style={tile}>
            <MediaItem
              source={uri ?? path ?? ''}
              mime={mime}
              bigThumb
              onPress={path && !uri ? () => openMedia(mediaList, mediaList.indexOf(path)) : undefined}
              style={StyleSheet.absoluteFill}
            />
            {isEditing && (
              <CustomButton
                accessibilityLabel={kDeleteText}
                hitSlop={SKMargin.m8}
                disabled={isSaving}
                onPress={() => onRemove(picture)}
                style={[styles.remove, BackgroundColor()]}
              >
                <SKIcon icon={SKIconType.crossCircleFill} size={SKFontSize.size20} color={SKColors.grey500} />
              </CustomButton>
            )}
          </View>
        );
      })}
      {isEditing && length < MOST_PICTURES && (
        <CustomButton
          accessibilityLabel={KAddPhotosText}
          disabled={isSaving}
          onPress={onAdd}
          style={[tile, CommonStyles.flexCenter]}
        >
          <SKIcon icon={SKIconType.imageAdd} size={SKFontSize.size32} color={SKColors.grey300} />
        </CustomButton>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: {flexGrow: 0},
  tiles: {gap: SKMargin.m8, paddingHorizontal: SKMargin.m16, paddingVertical: SKMargin.m12},
  tile: {width: 200, height: 150, borderWidth: 1},
  remove: {position: 'absolute', top: SKMargin.m4, end: SKMargin.m4, borderRadius: 12},
});
