/*
 * Describes a handful of layout transitions and passes each to `animateNextLayout`, differing in
 * duration, curve and in which of appearing, moving and disappearing views they cover.
 */
import {LayoutAnimation} from 'react-native';

import {animateNextLayout} from '@/platform/layoutAnimation';

const {Types, Properties} = LayoutAnimation;
const fade = Properties.opacity;

/**
 * Has no `delete` entry, so it describes no animation for views that go away.
 */
function animateEvenly(duration: number): void {
  animateNextLayout({
    duration,
    create: {type: Types.linear, property: fade},
    update: {type: Types.linear},
  });
}

/** Each preset animates the next change of layout: call it just before the state changes. */
export const LayoutAnimationUtil = {
  // Views that go away get a fade only when `withDelete` is set.
  animateEaseInOut(withDelete = false, duration = 200): void {
    animateNextLayout({
      duration,
      create: {type: Types.easeInEaseOut, property: fade},
      update: {type: Types.easeInEaseOut},
      delete: withDelete ? {type: Types.easeInEaseOut, property: fade} : undefined,
    });
  },

  animateSplashRemove(): void {
    animateNextLayout({duration: 300, create: {type: Types.linear, property: fade}});
  },

  animateDeletingContent(): void {
    animateNextLayout({duration: 300, delete: {type: Types.easeOut, property: fade}});
  },

  // New views unfold along one axis, in height when `vertical` and otherwise in width.
  animateFlip(vertical = true): void {
    const property = vertical ? Properties.scaleY : Properties.scaleX;
    animateNextLayout({duration: 300, create: {type: Types.easeOut, property}});
  },

  animateLinear: () => animateEvenly(300),

  animateScaling: () => animateEvenly(150),
};
