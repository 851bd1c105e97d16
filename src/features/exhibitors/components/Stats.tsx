/*
 * Shows four figures of an exhibitor or sponsor, with a button that leads to the full statistics
 * on a web page. The rows of the figures table tie an icon, a field of the record and a caption
 * together, and Stats draws them in that order, with 0 for a field that is missing. The button
 * calls openPage, which fills the address from the event's code, the id and the type, and hands it
 * to the app's web screen together with the session header.
 */
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type ExhibitorStatsRecord} from '@/core/records/companyRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useAppSelector} from '@/state/hooks';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';
import {SectionCard} from './SectionCard';

type StatsProps = {stats: ExhibitorStatsRecord; id: number; type: 'exhibitor' | 'sponsor'};

/**
 * The captions are kept as keys and looked up while rendering, so the table doesn't hold on to
 * texts of the language that was set when the module was loaded. The const assertion lets the
 * compiler check each field and key where they are used.
 */
const figures = [
  {icon: 'eye', field: 'views', text: 'kViewsText'},
  {icon: 'message', field: 'messages', text: 'kMessagesText'},
  {icon: 'bookmark', field: 'bookmarked', text: 'kBookmarkedText'},
  {icon: 'envelope', field: 'email', text: 'kEmailClick'},
] as const;

/**
 * The session token is read when the button is touched, not when the card is drawn, so a token
 * renewed in between is the one that is sent. Without a token no header is passed at all.
 */
function openPage(seocode: string, id: number, type: string): void {
  const {sessionToken} = NetworkAPI.userAccess;
  const uri = Common.replaceSEOCODEinURL(SERVER_URLS.exhibitorStats, seocode)
    .replace('###EXHIBITORID###', `${id}`)
    .replace('###TYPE###', type)
    .replace('###TOKEN###', '');
  // The session travels in a header, never in an address that others may see.
  const headers = sessionToken ? {'X-DreamFactory-Session-Token': sessionToken} : undefined;
  NavigationUtil.navigate('Common', {
    screen: 'Weblink',
    params: {title: LanguageText.dynamic.kStatsText, source: {uri, headers}},
  });
}

/** How a booth does, for those who work at it. */
export function Stats({stats, id, type}: StatsProps) {
  // Until an event is loaded there is no code, and the empty text keeps the value a string, as
  // openPage needs it.
  const seocode = useAppSelector(state => state.appEvent.eventInfo?.seocode ?? '');
  const {kStatsText, kViewMoreText} = LanguageText.dynamic;
  return (
    <SectionCard title={kStatsText}>
      <View style={[CommonStyles.flexRow, styles.figures]}>
        {figures.map(({icon, field, text}) => (
          <View key={field} style={[CommonStyles.flexOne, CommonStyles.alignCenter, styles.figure]}>
            <View style={[CommonStyles.row, styles.count]}>
              <CustomIconImage
                source={JSON.stringify({title: icon})}
                size={SKFontSize.size16}
                color={SKColors.grey400}
              />
              <SKTextLabel
                text={Common.stringForStat(Number(stats[field] ?? 0))}
                fontType="medium"
                fontSize={SKFontSize.size18}
              />
            </View>
            <SKTextLabel
              text={LanguageText.dynamic[text]}
              fontSize={SKFontSize.size12}
              color={SKColors.grey400}
              textAlign="center"
            />
          </View>
        ))}
      </View>
      <SKButton
        type="text"
        text={kViewMoreText}
        fontSize={SKFontSize.size14}
        icon={SKIconType.chevronRight}
        iconPosition="suffix"
        iconSize={SKFontSize.size12}
        onPress={() => openPage(seocode, id, type)}
        style={styles.more}
      />
    </SectionCard>
  );
}

/**
 * The button is 44 high to be easy to touch, and its negative bottom margin takes back part of the
 * space that this adds to the card.
 */
const styles = StyleSheet.create({
  // On small phones the longest caption needs the room beside them.
  figures: {marginHorizontal: -SKMargin.m12},
  figure: {gap: SKMargin.m4},
  count: {gap: SKMargin.m8},
  more: {height: 44, marginTop: SKMargin.m8, marginBottom: -SKMargin.m8},
});
