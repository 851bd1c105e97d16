import {type ReactElement} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {fillText, LanguageText} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKIcon} from '@/core/ui/SKIcon';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {TagsView} from '@/ui/pickers/TagsView';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {BookmarkButton} from './BookmarkButton';
import {ProfileImage} from './ProfileImage';
import {ProfileJobtitle} from './ProfileJobtitle';
import {ProfileName} from './ProfileName';

type AttendeeCellProps = {
  appuserid: number;
  /** Shown in place of the directory's entry. */
  userInfo?: AttendeeRecord;
  /** Takes the place of opening the profile. */
  onPress?: (appuserid: number) => void;
  /** Shows and opens also users who don't take part in networking. */
  overrideNetworking?: boolean;
  /** Lists also users who hide. */
  ignoreInvisible?: boolean;
  /** A touch of the picture or the name counts as one of the row. */
  disabled?: boolean;
  /** Leaves every touch to what lies around the row. */
  isStatic?: boolean;
  showRing?: boolean;
  hideTags?: boolean;
  note?: string;
  /** In metres. */
  distance?: number;
  showMessage?: boolean;
  showBookmark?: boolean;
  /** Stands at the end: an emoji, or any small view. */
  likeIcon?: string | ReactElement;
  style?: StyleProp<ViewStyle>;
};

/** A user as a row of a list. */
export const AttendeeCell = memo(function AttendeeCell({
  appuserid,
  userInfo,
  onPress,
  overrideNetworking = false,
  ignoreInvisible = false,
  disabled = false,
  isStatic = false,
  showRing = false,
  hideTags = false,
  note,
  distance = 0,
  showMessage = false,
  showBookmark = false,
  likeIcon,
  style,
}: AttendeeCellProps) {
  const attendee = useAppSelector(selAttendeeById(appuserid));
  const user = userInfo ?? attendee;
  const groups = useAppSelector(state =>
    hideTags ? undefined : selUserCategoriesAsInterest(state, {cats: user?.usercategory}),
  );
  if (!user || (attendee?.isinvisible && !ignoreInvisible)) return null;

  const isOpen = overrideNetworking || Boolean(attendee?.isnetworking);
  const open = () => {
    if (onPress) onPress(appuserid);
    else Events.trigger(EventNames.OpenUserProfile, {userid: appuserid});
  };
  // Without an action of its own the whole row opens the profile, as its picture and name would.
  const isOneTarget = disabled || isStatic || !onPress;
  const isOther = appuserid !== NetworkAPI.userAccess.userId;

  return (
    <CustomButton
      disabled={isStatic || !isOpen}
      accessibilityRole={isStatic ? 'none' : undefined}
      accessible={!isStatic}
      onPress={open}
      style={[CommonStyles.row, CommonStyles.paddingAverage, BackgroundColor(), style, isStatic && styles.untouchable]}
    >
      <ProfileImage
        appuserid={appuserid}
        userInfo={userInfo}
        size={48}
        radius={24}
        force={overrideNetworking}
        disabled={isOneTarget}
        showRing={showRing && Common.isHavingContent(user.videourl)}
      />
      <View style={styles.details}>
        <ProfileName
          appuserid={appuserid}
          name={appuserid === 0 ? userInfo?.username : undefined}
          force={overrideNetworking}
          disabled={isOneTarget}
          numberOfLines={2}
        />
        <ProfileJobtitle jobtitle={user.jobtitle} institution={user.institution} numberOfLines={2} style={null} />
        {groups?.length ? (
          <TagsView arrTags={groups} limit={1} type="fill" fontSize={SKFontSize.size12} style={styles.groups} />
        ) : null}
        {Common.isHavingContent(note) && (
          <SKTextViewMore text={note} color={SKColors.grey300} fontSize={SKFontSize.size12} dataDetectorType="all" />
        )}
        {distance !== 0 && (
          <SKTextLabel
            text={fillText(LanguageText.dynamic.kApproxDistance, {
              DISTANCE: Common.numberFormatter('en', 'K').format(distance),
            })}
            fontType="bold"
            fontSize={SKFontSize.size12}
            color={SKColors.theme}
          />
        )}
      </View>
      {(showMessage || showBookmark || likeIcon) && (
        <View style={[CommonStyles.row, styles.marks]}>
          {showMessage && Boolean(user.isnetworking) && isOther && (
            <SKIcon icon={SKIconType.message} color={SKColors.grey300} />
          )}
          {showBookmark && !isStatic && <BookmarkButton type="user" typeid={appuserid} />}
          {typeof likeIcon === 'string' ? <SKTextLabel text={likeIcon} /> : likeIcon}
        </View>
      )}
    </CustomButton>
  );
});

const styles = StyleSheet.create({
  // In a browser a button that is off would keep the touch to itself.
  untouchable: {pointerEvents: 'none'},
  details: {flex: 1, gap: 2, marginStart: SKMargin.m12},
  groups: {marginTop: 2},
  marks: {gap: SKMargin.m8, marginStart: SKMargin.m8},
});
