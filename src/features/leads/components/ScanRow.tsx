/*
 * Draws one scan as a row, either for a company or for a person. A scan without a userid is taken
 * as a company's and goes to the exhibitor's or sponsor's item. Otherwise the row compares userid
 * with the user id from the store to pick whose cell to show, and puts a small label on it when
 * the other person did the scanning.
 */
import {StyleSheet, View} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type UserScanRecord} from '@/core/records/userRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {ExhibitorItem} from '@/features/exhibitors/components/ExhibitorItem';
import {SponsorItem} from '@/features/exhibitors/components/SponsorItem';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {AttendeeCell} from '@/ui/people/AttendeeCell';

const openUser = (userid: number) => Events.trigger(EventNames.OpenUserProfile, {userid, skipNetworking: true});

/** The person or the company at the other end of a scan. */
export const ScanRow = memo(function ScanRow({scan}: {scan: UserScanRecord}) {
  const {userid, scanneduserid, exhibitorid, sponsorid} = scan;
  const me = useAppSelector(selUserId);
  if (!userid) {
    const company = {type: 'list', showBookmark: true, style: styles.company} as const;
    // An exhibitor goes before a sponsor if both ids are set; with neither, the row draws nothing.
    if (exhibitorid) return <ExhibitorItem id={exhibitorid} {...company} />;
    return sponsorid ? <SponsorItem id={sponsorid} {...company} /> : null;
  }
  // With me = 7, a scan by 7 of 20 shows 20 and no label, while a scan by 8 of 7 shows 8 with it.
  const isByOther = userid !== me;
  return (
    <View style={CommonStyles.marginBottom8}>
      <AttendeeCell
        appuserid={isByOther ? userid : (scanneduserid ?? 0)}
        onPress={openUser}
        overrideNetworking
        ignoreInvisible
        disabled
        showBookmark
        style={CommonStyles.borderRadiusStandard}
      />
      {isByOther && (
        <SKTextLabel
          text={LanguageText.dynamic.kYouAreScanned}
          fontSize={SKFontSize.size10}
          color={SKColors.whiteNoChange}
          style={[styles.label, BackgroundColor(SKColors.green300)]}
        />
      )}
    </View>
  );
});

/**
 * The label lies over the cell's bottom corner, so it lets touches through to what is beneath.
 */
const styles = StyleSheet.create({
  company: {marginHorizontal: 0, marginTop: 0, marginBottom: SKMargin.m8},
  label: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    paddingHorizontal: SKMargin.m8,
    paddingVertical: 2,
    borderTopStartRadius: 8,
    borderBottomEndRadius: 8,
    pointerEvents: 'none',
  },
});
