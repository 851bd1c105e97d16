import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {useConnected} from '@/core/http/useConnected';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor} from '@/core/theme/SKColors';
import {OFFLINE_BAR_HEIGHT} from '@/core/ui/InternetOffline';

/** Holds the screens. They end above the bar that says that there is no connection. */
export function AboveOfflineBar({children}: {children: ReactNode}) {
  const isConnected = useConnected();
  return <View style={[CommonStyles.flexOne, !isConnected && [styles.raised, BackgroundColor()]]}>{children}</View>;
}

const styles = StyleSheet.create({raised: {paddingBottom: OFFLINE_BAR_HEIGHT}});
