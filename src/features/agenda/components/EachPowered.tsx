/*
 * Shows one company of a session as a row with logo and name that leads to its details. The type
 * decides both which table the id is looked up in and how a press opens the company. The row is
 * read live, so it appears, changes or vanishes along with the stored record.
 */
import {StyleSheet} from 'react-native';

import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {useLiveRow} from '@/core/storage/liveRows';
import {ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';

/**
 * The id has a meaning only together with the type, since sponsors and exhibitors are kept in
 * separate models.
 */
type EachPoweredProps = {type: 'sponsor' | 'exhibitor'; id: number; disabled: boolean};

/** A company behind a session. One that the event doesn't show has no row. */
export function EachPowered({type, id, disabled}: EachPoweredProps) {
  const company = useLiveRow(type === 'sponsor' ? SponsorModel : ExhibitorModel, id);
  // Covers a missing row as well as an inactive one. It has to come after the hook, which must run
  // on every render.
  if (!company?.isactive) return null;
  const {logoimgpath, profileimage} = company as {logoimgpath?: string; profileimage?: string};
  // A sponsor opens by navigating to its screen. For an exhibitor only an event with the id is
  // raised, and whoever listens for it does the opening.
  const open = () =>
    type === 'sponsor'
      ? NavigationUtil.navigate('SponsorDetails', {id})
      : Events.trigger(EventNames.OpenExhibitorProfile, id);
  // When disabled, the row also gives up its button role, so that a screen reader doesn't announce
  // something to press.
  return (
    <CustomButton
      disabled={disabled}
      accessibilityRole={disabled ? 'none' : 'button'}
      onPress={open}
      style={[CommonStyles.row, styles.row]}
    >
      <AppImage
        source={NetworkAPI.getImagePath(logoimgpath ?? profileimage, 30)}
        showPlaceholder={false}
        isStatic
        imgStyle={StyleSheet.absoluteFill}
        style={[CommonStyles.borderRadiusSmall, CommonStyles.hideOverflow, styles.logo]}
      />
      <SKTextLabel
        text={company.name}
        shouldParse
        fontSize={SKFontSize.size14}
        numberOfLines={1}
        style={CommonStyles.flexOne}
      />
      <SKIcon icon={SKIconType.chevronRight} size={SKFontSize.size10} color={SKColors.grey300} />
    </CustomButton>
  );
}

const styles = StyleSheet.create({
  row: {gap: SKMargin.m8, padding: SKMargin.m8},
  logo: {width: 24, height: 24},
});
