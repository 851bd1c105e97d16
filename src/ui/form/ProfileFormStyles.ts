import {StyleSheet} from 'react-native';

import {SKMargin} from '@/core/theme/sizes';

/** Shared by the inputs of a form and by the screens that put them together. */
export const ProfileFormStyles = StyleSheet.create({
  pictureBox: {width: 92, height: 92, borderRadius: 46, borderWidth: 6, overflow: 'hidden'},
  picture: {width: 92, height: 92, borderRadius: 46},
  portraitBox: {width: 92, height: 138, borderRadius: 12, borderWidth: 6, overflow: 'hidden'},
  portrait: {width: 92, height: 138},
  plusButton: {
    position: 'absolute',
    bottom: 6,
    right: 0,
    width: 30,
    height: 30,
    borderRadius: 15,
    borderWidth: 2,
    paddingHorizontal: 0,
  },
  fieldIcon: {width: 20, height: 20},
  stepItem: {padding: SKMargin.m12, borderRadius: SKMargin.m8},
  textArea: {height: 120},
  coverCard: {
    width: '100%',
    aspectRatio: 1.91,
    overflow: 'hidden',
    marginBottom: SKMargin.m12,
    borderRadius: SKMargin.m8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  coverEdit: {position: 'absolute', right: SKMargin.m12, top: SKMargin.m12, height: SKMargin.m40},
  audioIcon: {fontSize: 20},
  sponsorTag: {position: 'absolute', right: 5, bottom: 20},
});
