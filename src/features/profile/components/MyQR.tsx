/*
 * Shows a card with a QR code for each of the user's roles, side by side in a pager, with tabs to
 * jump between them and a hint for the page in view. The codes come from useQRInfo, and the
 * store's user record stands in for the personal one while there is no answer. Cards, tabs and
 * hint are taken from the same filtered pages, so one index serves them all. The switch on the
 * personal card saves the choice first and then asks for the codes again.
 */
import {useRef, useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {useAnswer} from '@/core/http/useAnswer';
import {LanguageText, phrase} from '@/core/language/LanguageText';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors, TextColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {SKButton} from '@/core/ui/SKButton';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {useAwake} from '@/platform/useAwake';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {showNoAnswer} from '@/state/operations/showError';
import {useScreenWidth} from '@/ui/navigation/useScreenWidth';
import {type HorizontalScrollRef, HorizontalScrollView} from '@/ui/tabs/HorizontalScrollView';
import {SegmentedControl} from '@/ui/tabs/SegmentedControl';
import {useQRInfo} from '../useQRInfo';
import {QRCard} from './QRCard';

type MyQRProps = {
  /** One role alone, or all that the user has. */
  type?: 'all' | 'attendee' | 'speaker' | 'exhibitor' | 'sponsor';
};

/** How much of the next card can be seen. */
const PEEK = 50;

/** The user's own QR codes, for others to scan. */
export function MyQR({type = 'all'}: MyQRProps) {
  // Held out in a queue, the code has to stay readable.
  useAwake(useScreenFocus());
  const {qr, getUserQR, updateShowQR} = useQRInfo();
  const user = useAppSelector(selUserInfo);
  // On a wide screen the cards stop at the width of the narrow column they stand in.
  const room = Math.min(useScreenWidth(), CommonStyles.narrow.maxWidth);
  // Only the first category is used. With none, group is undefined and the card falls back to the
  // user's category name, then to the role's label.
  const [group] = useAppSelector(state => selUserCategoriesAsInterest(state, {cats: user?.usercategory}));
  // Can point past the end if pages gets shorter. The tabs then limit it to the last page, and the
  // hint falls back to an empty text.
  const [page, setPage] = useState(0);
  const pager = useRef<HorizontalScrollRef>(null);
  const {runAlone} = useOneAtATime();
  const {hasFailed, ask} = useAnswer(getUserQR, []);

  const texts = LanguageText.dynamic;
  // The key finds the code in qr, while the role is compared with the type prop; they differ for
  // the attendee, whose key is personal. That page needs no fetched code, but the others appear
  // only once qr has theirs, so type speaker without a speaker's code gives no page at all.
  const pages = (
    [
      {key: 'personal', role: 'attendee', label: texts.kAttendeeText, use: texts.kScanMsgText},
      {key: 'speaker', role: 'speaker', label: texts.kSpeakerText, use: texts.kScanQRSpeaker},
      {key: 'exhibitor', role: 'exhibitor', label: texts.kExhibitorText, use: texts.kScanQRExhibitor},
      {key: 'sponsor', role: 'sponsor', label: texts.kSponsorText, use: texts.kScanQRSponsor},
    ] as const
  ).filter(({key, role}) => (type === 'all' || type === role) && (key === 'personal' || qr?.[key]));
  // Several cards are each made narrower by PEEK so that the next one shows at the edge: a room of
  // 400 leaves 350 less the two margins.
  const hasSeveral = pages.length > 1;
  // A card alone needs no gap beside it.
  const width = room - 2 * SKMargin.m16 + (hasSeveral ? -PEEK : SKMargin.m12);

  const switchShow = (show: boolean) =>
    runAlone(async () => {
      // The choice goes out as 1 or 0. If it could not be saved, an error is shown and neither the
      // animation nor a new request follows.
      if (!(await updateShowQR(show ? 1 : 0))) return showNoAnswer();
      // Has to come before the change it animates, as a layout animation applies to the next
      // layout.
      LayoutAnimationUtil.animateEaseInOut();
      // Not awaited, so the task given to runAlone ends once the new request has been started.
      return void ask();
    });

  return (
    <SafeAreaView
      edges={['bottom']}
      style={[CommonStyles.mainScren, CommonStyles.narrow, styles.page, BackgroundColor(SKColors.grey50)]}
    >
      {/* A card can be higher than the room on a small phone. */}
      <ScrollView showsVerticalScrollIndicator={false} style={CommonStyles.flexOne}>
        <HorizontalScrollView
          scrollRef={pager}
          pageSize={width}
          snapToInterval={width}
          scrollEnabled={hasSeveral}
          onPageChange={setPage}
        >
          {pages.map(({key, label}) => {
            // Only the personal card depends on show_qr and gets the switch for it. The others are
            // shown regardless.
            const isPersonal = key === 'personal';
            // Badges and tickets bear this code too, and at the door there may be no network.
            const known = isPersonal ? {qr: user?.userqrstring, name: user?.username} : undefined;
            // A fetched code wins over the known one. The other roles have no fallback and need
            // none, as pages lists them only with a fetched code.
            const code = qr?.[key] ?? known;
            return (
              <QRCard
                key={key}
                width={width}
                show={!isPersonal || Boolean(user?.show_qr)}
                title={isPersonal ? phrase('kPersonalQRCode') : phrase('kQRCodeOfRole', {ROLE: label})}
                qr={code?.qr}
                hasFailed={hasFailed}
                name={code?.name}
                position={isPersonal ? user?.jobtitle : undefined}
                category={group?.interest || user?.usercategory_name || label}
                actionShow={isPersonal ? switchShow : undefined}
              />
            );
          })}
        </HorizontalScrollView>
      </ScrollView>
      {hasSeveral && (
        <SegmentedControl
          tabs={pages.map(({label}) => label)}
          currentIndex={Math.min(page, pages.length - 1)}
          onChange={index => {
            // The page is also set directly, so the tab and the hint change without waiting for
            // the pager to report it.
            pager.current?.scrollToPage(index);
            setPage(index);
          }}
          style={CommonStyles.alignSelfCenter}
        />
      )}
      <View>
        <SKButton
          type="text"
          icon={SKIconType.info}
          iconStyle={TextColor(SKColors.blue100)}
          text={pages[page]?.use ?? ''}
          txtStyle={TextColor(SKColors.blue200)}
          fontSize={SKFontSize.size12}
          animate={false}
          style={[CommonStyles.paddingHorizontal12, BackgroundColor(SKColors.blue50)]}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: {gap: SKMargin.m12},
});
