/*
 * Sets the sponsor directory above the bottom bar and the floating button, and reports the visit.
 * The list and the bar are given one and the same ref, which is how the bar gets hold of the list.
 */
import {useRoute} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {View} from 'react-native';

import {BottomBar} from '@/app/menu/BottomBar';
import {FloatingButton} from '@/app/menu/FloatingButton';
import {useFocusAnalytics} from '@/core/analytics/useFocusAnalytics';
import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {logGamification} from '@/state/gamification/logGamification';
import {SponsorUI} from './SponsorUI';

/** The sponsor directory of a menu tab. */
export function Sponsor() {
  const {title} = useRoute<ScreenRoute<'Sponsor'>>().params;
  const list = useRef(null);
  useFocusAnalytics('sponsors');
  // Runs once per mount, not on later focus. React takes what the call returns as the cleanup, so
  // it has to be a function or nothing.
  useEffect(() => logGamification('sponsors'), []);
  return (
    <View style={CommonStyles.flexOne}>
      <SponsorUI title={title} refList={list} />
      <BottomBar refList={list} />
      <FloatingButton />
    </View>
  );
}
