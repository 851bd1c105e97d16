/*
 * Fills the settings sheet of a community: its description, a button for following it and, if it
 * is private, the list of members. Users who are not administrators can also leave a private one.
 * Leaving first waits for the back end, then closes the sheet, tells the caller through onLeft and
 * loads the communities again. Following and the decisions about members are handed to
 * toggleFollow and CommunityMembers.
 */
import {StyleSheet, useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {useOneAtATime} from '@/core/ui/useOneAtATime';
import {selCommunityWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {fetchCommunities} from '@/state/appNetworking/appNetworkingThunks';
import {selUserState} from '@/state/appUser/appUserSelectors';
import {useAppDispatch, useAppSelector} from '@/state/hooks';
import {updateCommunityMemberStatus} from '@/state/operations/communityOperations';
import {CustomIconImage} from '@/ui/icons/CustomIconImage';
import {Sheet} from '@/ui/popups/Sheet';
import {toggleFollow} from '../communityEntry';
import {activityOf} from '../communityTexts';
import {CommunityMembers} from './CommunityMembers';

type CommunitySettingsProps = {
  id: number;
  /** The user is no longer a member. */
  onLeft: () => void;
  /**
   * The overlay that holds this sheet, needed to close it after leaving.
   */
  modalId?: string;
};

/**
 * Height left free above the sheet of a private community: on a window 800 high the sheet is 650.
 * The member list inside fills its parent with flex, so it needs a parent of definite height.
 * Other communities have no such list, and their sheet gets no height from here.
 */
const ROOM_ABOVE = 150;

/** Follows a community or ends that, leaves a private one, and for administrators decides who belongs to it. */
export function CommunitySettings({id, onLeft, modalId}: CommunitySettingsProps) {
  const {height} = useWindowDimensions();
  const dispatch = useAppDispatch();
  const community = useAppSelector(selCommunityWithId(id));
  const {isAdmin, userId} = useAppSelector(selUserState);
  const {runAlone} = useOneAtATime();
  // Covers a community that disappears from the store while the sheet is open. It has to stay
  // below the hooks.
  if (!community) return null;

  // isprivate decides three things below: the fixed height, the button for leaving, which
  // administrators do not get, and the list of members.
  const {categoryicon, categoryname, description, isprivate, followid} = community;
  const {count, noun} = activityOf(community);
  const {kManageText, kLeaveDiscussion, kFollow, kFollowing} = LanguageText.dynamic;
  // Runs through runAlone from the button.
  const leave = async () => {
    // Without a user id no request is sent. If the update yields a falsy result, everything after
    // it is skipped, so the sheet stays open and the user remains where they were.
    if (!userId || !(await updateCommunityMemberStatus(id, userId, 'left'))) return;
    // The sheet goes first because onLeft may navigate: the community screens pass their goBack
    // for this purpose.
    ScreenOverlayManager.close(modalId);
    onLeft();
    // Not awaited, so leaving the screen does not wait for the new list. It comes after the update
    // has succeeded, since an earlier request could still bring back the old membership.
    void dispatch(fetchCommunities());
  };

  return (
    <Sheet style={[CommonStyles.paddingStandard, !!isprivate && {height: height - ROOM_ABOVE}]}>
      <SKTextLabel text={kManageText} fontType="medium" fontSize={SKFontSize.size20} accessibilityRole="header" />
      <View style={[CommonStyles.vwSeparator, CommonStyles.marginVertical12, BackgroundColor(SKColors.grey100)]} />
      <View style={[CommonStyles.row, CommonStyles.justifySpaceBetween]}>
        <CustomIconImage source={categoryicon} icon={SKIconType.group} size={45} style={styles.icon} />
        <SKButton
          type="text"
          icon={followid ? SKIconType.notificationFill : SKIconType.notificationOff}
          iconSize={SKFontSize.size20}
          accessibilityLabel={followid ? kFollowing : kFollow}
          onPress={() => void toggleFollow(community)}
          style={CommonStyles.paddingHorizontal12}
        />
      </View>
      <SKTextLabel text={categoryname} shouldParse fontType="medium" style={CommonStyles.marginTop8} />
      <SKTextLabel text={description} shouldParse fontSize={SKFontSize.size12} />
      <SKTextLabel
        text={`${Common.numberFormatter().format(count)} ${noun}`}
        fontSize={SKFontSize.size12}
        color={SKColors.grey500}
        style={CommonStyles.marginTopSmall}
      />
      {!!isprivate && !isAdmin && (
        <SKButton text={kLeaveDiscussion} onPress={() => void runAlone(leave)} style={CommonStyles.marginTopStandard} />
      )}
      {!!isprivate && <CommunityMembers id={id} />}
    </Sheet>
  );
}

const styles = StyleSheet.create({icon: {borderRadius: SKMargin.m8}});
