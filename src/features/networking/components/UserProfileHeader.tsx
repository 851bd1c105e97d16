/*
 * Draws the top card of a profile from one directory record: cover, portrait, name, job title and
 * the user's groups. The store supplies two things: the signed-in user's id, which decides whether
 * the ways to get in touch appear, and the groups that belong to the record's categories. Apart
 * from the id, every field may be missing, so the optional parts are tested before they are drawn.
 * It loads nothing itself and follows the record it gets.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {selUserId} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {openMedia} from '@/ui/media/openMedia';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {TagsView} from '@/ui/pickers/TagsView';
import {AudioPlayButton} from './AudioPlayButton';
import {ConnectionActions} from './ConnectionActions';
import {ProfilePortrait} from './ProfilePortrait';

/** An entry of the directory, or the signed-in user's own record. */
type ShownUser = Partial<AttendeeRecord> & {appuserid: number};

/** The head of a profile: who it is, and for other people the ways to get in touch. */
export function UserProfileHeader({userMinInfo}: {userMinInfo: ShownUser}) {
  // Only `appuserid` is certain to be there. The empty default gives the portrait, the name and
  // the cover's label a string when `username` is undefined; it doesn't replace null.
  const {appuserid, username = '', jobtitle, institution, usercategory} = userMinInfo;
  // An empty path counts as none: the cover gives way to a plain gap, and the audio button to
  // null, because React Native accepts no bare string outside a text.
  const {coverimage, profileurl, videourl, audiourl, ismeetingavailable} = userMinInfo;
  // A strict comparison of numbers: an id kept as a string would make users strangers on their own
  // page and show them `ConnectionActions`.
  const isOwn = useAppSelector(selUserId) === appuserid;
  const groups = useAppSelector(state => selUserCategoriesAsInterest(state, {cats: usercategory}));

  // The portrait's key is the person's id, so another person gets a newly mounted portrait,
  // without local state left from the one before. The groups are passed both as tags and as
  // selection, which marks all of them as selected.
  return (
    <View style={[CommonStyles.shadow, styles.card, BackgroundColor()]}>
      {coverimage ? (
        <AppImage
          source={NetworkAPI.getFilePath(coverimage)}
          resizeMode="cover"
          accessibilityLabel={username}
          onPress={() => openMedia([coverimage])}
          style={styles.cover}
        />
      ) : (
        <View style={styles.noCover} />
      )}
      <View style={[CommonStyles.flexRow, styles.body]}>
        <ProfilePortrait
          key={appuserid}
          appuserid={appuserid}
          name={username}
          profileurl={profileurl}
          videourl={videourl}
        />
        <View style={[CommonStyles.flexOne, CommonStyles.paddingTop8]}>
          <View style={[CommonStyles.flexRow, styles.name]}>
            <ProfileName
              name={username}
              fontSize={SKFontSize.size20}
              numberOfLines={2}
              disabled
              accessibilityRole="header"
              style={CommonStyles.flexOne}
            />
            {audiourl ? <AudioPlayButton audiourl={audiourl} /> : null}
            {EVENT_CONSTANTS.hasUserFeature?.bookmarks && <BookmarkButton type="user" typeid={appuserid} />}
          </View>
          <ProfileJobtitle jobtitle={jobtitle} institution={institution} />
        </View>
      </View>
      {groups.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.groups}>
          <TagsView arrTags={groups} arrSelected={groups} type="fill" fontSize={SKFontSize.size12} />
        </ScrollView>
      )}
      {!isOwn && <ConnectionActions userid={appuserid} takesMeetings={Boolean(ismeetingavailable)} />}
    </View>
  );
}

/**
 * The cover's height follows from its width: 382 wide gives 200 high.
 */
const styles = StyleSheet.create({
  card: {borderBottomStartRadius: 16, borderBottomEndRadius: 16},
  cover: {width: '100%', aspectRatio: 1.91},
  noCover: {height: 24},
  body: {paddingStart: SKMargin.m8, paddingEnd: SKMargin.m12, marginBottom: SKMargin.m12},
  name: {alignItems: 'flex-start', gap: SKMargin.m4},
  groups: {paddingHorizontal: SKMargin.m12, marginBottom: SKMargin.m8},
});
