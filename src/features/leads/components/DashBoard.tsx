/*
 * Draws the lead dashboard: the event's name, a chart of the leads, four action tiles and the
 * CapturedBy section, all in one scroll view. Figures come from useLeadinfo and go straight into
 * LeadChart, while the tiles lead out by navigation, by the card capture of useBusinessCard or by
 * exportMyLeads. The component keeps no state of its own. What changes on screen follows from the
 * store, the window size and the two lead hooks.
 */
import {ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorOnTheme, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {exportMyLeads} from '../exportMyLeads';
import {blankLeadInfo} from '../leadInfo';
import {useBusinessCard} from '../useBusinessCard';
import {useLeadinfo} from '../useLeadinfo';
import {CapturedBy} from './CapturedBy';
import {DashBoardButton} from './DashBoardButton';
import {LeadChart} from './LeadChart';

/** How the booth is doing, and the ways to more leads. */
export function DashBoard() {
  const {navigate} = useRootNavigation();
  const {width, height} = useWindowDimensions();
  // Stays undefined as long as the store has no eventInfo, so the title label has to cope with a
  // missing text.
  const eventname = useAppSelector(state => state.appEvent.eventInfo?.eventname);
  const {generatePieChartData, externalleads} = useLeadinfo();
  // The tile starts capture and drops its promise. Progress comes back through isReading alone,
  // which puts up the waiting notice.
  const {isReading, capture} = useBusinessCard();
  const {kDashboardText, kScanQRText, kScanCard, kAddLead, kExportLeads, kWaitWhileProcessingImage} =
    LanguageText.dynamic;
  // Shared look of the two lower tiles. It is spread before icon, text and onPress, so a prop
  // written after it on a tile would win over the one in here.
  const plain = {
    backgroundColor: SKColors.white,
    color: SKColors.grey500,
    borderWidth: 1,
    borderColor: SKColors.grey100,
  };

  // The chart's side comes from the shorter edge of the window, so turning the device keeps its
  // size: 390 by 844 gives 390 / 2.3, about 170, either way round. The waiting notice is a sibling
  // after the scroll view, not a child of it, so it is drawn over the page and does not scroll
  // away. A lead typed in by hand starts from blankLeadInfo with leadid 0, as it has no id yet.
  return (
    <View style={CommonStyles.flexOne}>
      <ScrollView style={CommonStyles.flexOne} contentContainerStyle={[CommonStyles.narrow, styles.page]}>
        <SKTextLabel
          text={eventname}
          shouldParse
          fontType="bold"
          fontSize={SKFontSize.size18}
          textAlign="center"
          accessibilityRole="header"
        />
        <SKTextLabel text={kDashboardText} fontSize={SKFontSize.size14} color={SKColors.grey400} textAlign="center" />
        <LeadChart
          {...generatePieChartData()}
          side={Math.min(width, height) / 2.3}
          externalCount={externalleads.length}
        />
        <View style={styles.tiles}>
          <View style={[CommonStyles.flexRow, styles.tiles]}>
            <DashBoardButton
              icon={SKIconType.scanner}
              text={kScanQRText}
              backgroundColor={SKColors.theme}
              color={colorOnTheme()}
              onPress={() => navigate('Scanner', {openScan: true})}
            />
            <DashBoardButton
              icon={SKIconType.camera}
              text={kScanCard}
              backgroundColor={SKColors.grey600}
              color={SKColors.white}
              onPress={() => void capture()}
            />
          </View>
          <View style={[CommonStyles.flexRow, styles.tiles]}>
            <DashBoardButton
              {...plain}
              icon={SKIconType.editPencil2}
              text={kAddLead}
              onPress={() => navigate('EditExternalLead', {leadinfo: blankLeadInfo(), leadid: 0})}
            />
            <DashBoardButton {...plain} icon={SKIconType.download} text={kExportLeads} onPress={exportMyLeads} />
          </View>
        </View>
        <CapturedBy />
      </ScrollView>
      {isReading && (
        <View style={CommonStyles.overlay}>
          <SKTextLabel
            text={kWaitWhileProcessingImage}
            fontSize={SKFontSize.size16}
            color={SKColors.whiteNoChange}
            textAlign="center"
            style={[CommonStyles.paddingAverage, BackgroundColor(SKColors.green300)]}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({page: {padding: SKMargin.m16}, tiles: {gap: SKMargin.m12}});
