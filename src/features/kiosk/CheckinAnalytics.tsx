/*
 * Shows check-in figures for a chosen day or the whole event as cards that open the list of people
 * behind them. The hook supplies the figures and the days; picking another period, refreshing and
 * retrying all go through its load function.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {selCheckinAccessMode} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {showAttendeeList} from '@/ui/people/showAttendeeList';
import {showPicker} from '@/ui/pickers/showPicker';
import {checkinCards} from './checkinCards';
import {CountCard} from './components/CountCard';
import {showCheckinPopup} from './showCheckinPopup';
import {useCheckinAnalytics} from './useCheckinAnalytics';

/**
 * Stands among the dates as an id in the picker and reaches load in the same way, so it must
 * differ from every date.
 */
const WHOLE_EVENT = '99';

/** How many people have come, on one day or to the whole event, and who they are. */
export function CheckinAnalytics() {
  const {figures, days, total, hasFailed, load} = useCheckinAnalytics();
  const groups = useAppSelector(state => state.appEvent.userCategories);
  const accessMode = useAppSelector(state => selCheckinAccessMode(state, {prefix: 'manageattendees'}));
  const {kWholeEvent, kTotalNoOfUsers} = LanguageText.dynamic;

  // Covers loading as well as failure: the loading state shows only while there are no figures and
  // nothing has failed. The retry passes no period, as none may have been selected yet.
  if (!days || !figures?.selected) return <NoAnswer loading={!hasFailed && !figures} onRetry={() => load()} />;

  const {selected} = figures;
  const choices = [
    ...days.map(({scheduledate}) => ({id: scheduledate, title: scheduledate})),
    {id: WHOLE_EVENT, title: kWholeEvent},
  ];
  // Details of a person can be opened only with the access mode 'all', and the popup is then
  // passed as disabled. The press may come without details, in which case nothing opens.
  const showPeople = (label: string, data: number[]) =>
    showAttendeeList({
      label,
      data,
      onInfoPress:
        accessMode === 'all'
          ? details => details && showCheckinPopup({details, accessMode, disabled: true})
          : undefined,
    });
  // Refreshing loads the selected period again, so the user stays on the same day. A card without
  // users gets no press handler, since its list would be empty.
  return (
    <ScrollView
      style={BackgroundColor(SKColors.grey50)}
      contentContainerStyle={[CommonStyles.narrow, styles.content]}
      refreshControl={<AppRefreshControl onRefresh={() => load(selected)} />}
    >
      <SKButton
        type="secondary"
        icon={SKIconType.calendarFill}
        text={choices.find(({id}) => id === selected)?.title}
        onPress={() => showPicker({data: choices, selected, onSelect: load})}
      />
      <View style={styles.cards}>
        <CountCard isWide icon={SKIconType.users} count={total} label={kTotalNoOfUsers} />
        {checkinCards(figures, groups).map(({key, users, ...card}) => (
          <CountCard
            key={key}
            {...card}
            count={users.length}
            onPress={users.length ? () => showPeople(card.label, users) : undefined}
          />
        ))}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: {padding: SKMargin.m16, gap: SKMargin.m12},
  cards: {flexDirection: 'row', flexWrap: 'wrap', gap: SKMargin.m12},
});
