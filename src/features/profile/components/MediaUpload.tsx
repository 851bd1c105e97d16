/*
 * Keeps a list of slots, one per tile, that are filled from the picker one by one and sent
 * together from the header. A tap on an empty tile runs fill, which puts the result into the slot
 * with the same key, and send passes the slots to addFilesTOResponse. Picking and sending take
 * time, so changes start from the list held at that moment and not from the one last rendered.
 */
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type Screens} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useActionHeader} from '@/ui/header/useActionHeader';
import {useLateMedia} from '@/ui/media/lateMedia';
import {type PickedMediaRecord, showImagePicker} from '@/ui/media/showImagePicker';
import {type PickedFile} from '../uploadToProfile';
import {useProfileFileUpload} from '../useProfileFileUpload';
import {MediaTile} from './MediaTile';

type Slot = PickedFile & {key: string};

/**
 * The key outlives filling, so the tile stays the same one to React, and a pick finds its slot
 * even if others were removed meanwhile.
 */
const emptySlot = (): Slot => ({key: Common.uuidv4(), path: '', name: ''});

type MediaUploadProps = Screens['AddPhotos'] & {mediaType: 'photo' | 'video'};

/** Picks photos or videos and sends them together. */
export function MediaUpload({item, profileType, mediaType}: MediaUploadProps) {
  const scroller = useRef<ScrollView>(null);
  // The tiles are limited by free: at 3, two tiles still leave the button for another one, and a
  // third takes it away.
  const {free, isSending, addFilesTOResponse} = useProfileFileUpload(item, profileType);
  const [slots, setSlots] = useState(() => [emptySlot()]);
  const texts = LanguageText.dynamic;
  const isPhoto = mediaType === 'photo';

  const send = async () => {
    // Slots are compared as objects. Say A and B are sent, C is added meanwhile and B is given
    // back: A goes, B stays because it is in left, and C stays because it was not in slots. A
    // falsy result leaves the list untouched.
    const left = await addFilesTOResponse(slots);
    // What was picked while the others were on their way stays.
    if (left) setSlots(held => held.filter(slot => left.includes(slot) || !slots.includes(slot)));
  };
  useActionHeader({
    text: isPhoto ? texts.KAddPhotosText : texts.KAddVideosText,
    action: texts.KUploadText,
    isBusy: isSending,
    onPress: () => void send(),
  });

  // Makes a new object for the slot, which is how send tells a tile filled during the upload from
  // the empty one it started with. If the slot is gone by now, no key matches and the pick is
  // dropped.
  const put = ({path, mime}: PickedMediaRecord, key: string) =>
    setSlots(held => held.map(slot => (slot.key === key ? {key, path, mime, name: path} : slot)));
  useLateMedia('upload', media => put(media, slots[0].key));
  const fill = async (key: string) => {
    // Without a result, the tile just stays empty.
    const picked = await showImagePicker({mediaType, pickerType: 'both', part: 'upload'});
    if (picked) put(picked, key);
  };
  const remove = (key: string) =>
    setSlots(held => {
      const left = held.filter(slot => slot.key !== key);
      // Removing the last slot puts an empty one in its place, so there is still a tile to tap.
      return left.length ? left : [emptySlot()];
    });

  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor()]}>
      <ScrollView
        ref={scroller}
        onContentSizeChange={() => scroller.current?.scrollToEnd()}
        contentContainerStyle={[CommonStyles.narrow, styles.content]}
      >
        <SKTextLabel
          text={isPhoto ? texts.kUploadPhoto : texts.KUploadVideos}
          fontType="medium"
          fontSize={SKFontSize.size14}
        />
        {slots.map(({key, path, mime}, place) => (
          <MediaTile
            key={key}
            source={path}
            mime={mime}
            onPick={path ? undefined : () => void fill(key)}
            onRemove={place > 0 || path ? () => remove(key) : undefined}
            style={styles.tile}
          />
        ))}
        {free > slots.length && (
          <SKButton
            type="secondary"
            text={free === 1 ? texts.kAdd : texts.KAddMoreText}
            onPress={() => setSlots(held => [...held, emptySlot()])}
          />
        )}
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({content: {padding: SKMargin.m16, gap: SKMargin.m12}, tile: {height: 200}});
