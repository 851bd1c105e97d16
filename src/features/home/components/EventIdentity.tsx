/*
 * Draws the row that introduces the event: its icon on one side, and its name, period and country
 * in a column beside it. Each value comes from the event info in the store through a selector of
 * its own, and all of them cope with an event info that is not there yet. The icon goes through
 * EventPicture, which turns to the server when the file on the device cannot be loaded.
 */
import {useContext} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {iconSquare, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {device} from '@/platform/device';
import {useAppSelector} from '@/state/hooks';
import {eventPeriod} from '../eventPeriod';
import {EventPicture} from './EventPicture';

/** Which event it is, when and where. */
export function EventIdentity() {
  const {landscape} = useContext(ThemeContext);
  // Undefined until there is event info. EventPicture turns to the server only for a defined file
  // that has failed, so an undefined one does not send it there.
  const icon = useAppSelector(state => state.appEvent.eventInfo?.imgpaths.icon);
  const name = useAppSelector(state => state.appEvent.eventInfo?.eventname);
  // With no event info both dates go in as undefined. An empty result leaves the line out, so that
  // the column keeps no gap for it.
  const period = useAppSelector(({appEvent: {eventInfo}}) =>
    eventPeriod(eventInfo?.eventstartdate, eventInfo?.eventenddate),
  );
  const country = useAppSelector(state => state.appEvent.eventInfo?.country?.trim());
  return (
    <View style={[CommonStyles.flexRow, styles.row]}>
      <EventPicture
        name="icon"
        file={icon}
        style={[styles.icon, iconSquare(80, landscape), BackgroundColor(), BorderColor(SKColors.white)]}
      />
      <View style={[CommonStyles.flexOne, CommonStyles.justifyCenter, styles.texts]}>
        <SKTextLabel
          text={name}
          shouldParse
          fontFamily="custom"
          fontType="bold"
          fontSize={SKFontSize.size18}
          accessibilityRole="header"
        />
        {period !== '' && <SKTextLabel text={period} fontSize={SKFontSize.size12} color={SKColors.grey500} />}
        {country && (
          <View style={[CommonStyles.row, styles.place]}>
            <SKIcon icon={SKIconType.location} size={SKFontSize.size10} color={SKColors.grey400} />
            <SKTextLabel
              text={country}
              shouldParse
              fontSize={SKFontSize.size10}
              color={SKColors.grey400}
              style={CommonStyles.flexOne}
            />
          </View>
        )}
      </View>
    </View>
  );
}

/** How far the icon stands in the cover. */
const RISE = device.isTablet ? 50 : 20;

/**
 * The negative margin lifts only the icon, by 50 on a tablet and by 20 elsewhere, while the texts
 * stay below the row's upper edge. RISE has to stand above this sheet, which is built while the
 * module loads; the component may use both from further up because it runs later.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, paddingHorizontal: SKMargin.m12},
  // The frame keeps it apart from a cover of its own colour.
  icon: {marginTop: -RISE, borderRadius: 12, borderWidth: 3},
  texts: {paddingVertical: SKMargin.m12, gap: 2},
  place: {gap: 4},
});
