/*
 * Shows the exhibitor directory between the app's menu controls. One ref goes to both the
 * directory and the bottom bar, so that the bar holds the same list that the user scrolls.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {logGamification} from '@/state/gamification/logGamification';
import {ExhibitorUI} from './ExhibitorUI';

/** The exhibitor directory of a menu tab. */
export function Exhibitor() {
  const {title} = useRoute<ScreenRoute<'Exhibitor'>>().params;
  const list = useRef(null);
  // The empty dependencies log one visit per mount, not one per render.
  useEffect(() => logGamification('exhibitors'), []);
  return (
    <View style={CommonStyles.flexOne}>
      <ExhibitorUI title={title} refList={list} />
      <BottomBar refList={list} />
      <FloatingButton />
    </View>
  );
}
