/*
 * Offers three entries for finding somebody to meet: by name, by room or by company. The lists
 * behind them are read from the store's temporary part, and each entry leads to its screen if its
 * list has something in it.
 */
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {EachOption} from './EachOption';

/** Three ways to somebody who can be met by everybody. */
export function PublicMeetings({style}: {style?: StyleProp<ViewStyle>}) {
  const {navigate} = useRootNavigation();
  // Before the lists are there, the empty object leaves all three undefined. The options are drawn
  // all the same, but a press does nothing, just as with a list of length 0.
  const {users, rooms, company} = useAppSelector(state => state.appTemp.publicMeetings) ?? {};

  const texts = LanguageText.dynamic;
  // The name and company screens get their list as the parameter users, the latter filled from
  // company. PublicRooms is opened without parameters.
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      style={[BackgroundColor(SKColors.grey50), style]}
      contentContainerStyle={[CommonStyles.narrow, styles.options]}
    >
      <EachOption
        title={texts.kFindMeetingsByName}
        subtitle={texts.kFindMeetingsByNameDesc}
        icon={SKIconType.userCheckout}
        onPress={() => users?.length && navigate('PublicRoomUsers', {users})}
      />
      <EachOption
        title={texts.kFindMeetingsByRooms}
        subtitle={texts.kFindMeetingsByRoomsDesc}
        icon={SKIconType.rooms}
        onPress={() => rooms?.length && navigate('PublicRooms')}
      />
      <EachOption
        title={texts.kFindMeetingsByCompany}
        subtitle={texts.kFindMeetingsByCompanyDesc}
        icon={SKIconType.briefcase}
        onPress={() => company?.length && navigate('PublicRoomCompany', {users: company})}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({options: {padding: SKMargin.m16, gap: SKMargin.m16}});
