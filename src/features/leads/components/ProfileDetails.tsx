/*
 * Shows the head of a scanned person's lead form: picture, name, email, job title and categories,
 * with a button to the full profile. Most of it comes from the attendee record passed in; the
 * categories are looked up in the store. Picture, name and button share one handler, which
 * triggers an event and does not navigate by itself.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {type AttendeeRecord} from '@/core/records/attendeeRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {SKButton} from '@/core/ui/SKButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {TagsView} from '@/ui/pickers/TagsView';

/** Who was scanned. */
export function ProfileDetails({user}: {user: AttendeeRecord}) {
  const {appuserid, email, jobtitle, institution, usercategory} = user;
  // The record's usercategory goes through the selector, which gives the list that TagsView can
  // show. An empty list leaves out the whole strip and its margin.
  const groups = useAppSelector(state => selUserCategoriesAsInterest(state, {cats: usercategory}));
  // The event carries just the id of the person, so whoever listens has to find the profile by it.
  const open = () => Events.trigger(EventNames.OpenUserProfile, {userid: appuserid});
  // The email is held enciphered in the record and is deciphered here for display; an empty or
  // missing one skips the line and the call. The groups are passed both as the tags and as the
  // selected ones, so all of them appear as selected. They scroll sideways, which keeps the head
  // at the same height for many categories.
  return (
    <>
      <View style={[CommonStyles.flexRow, styles.row]}>
        <ProfileImage appuserid={appuserid} userInfo={user} size={76} radius={38} force onPress={open} />
        <View style={[CommonStyles.flexOne, styles.texts]}>
          <ProfileName
            appuserid={appuserid}
            force
            fontSize={SKFontSize.size20}
            accessibilityRole="header"
            onPress={open}
          />
          {email ? (
            <SKTextLabel text={Common.decipherMe(email)} fontSize={SKFontSize.size14} numberOfLines={1} />
          ) : null}
          <ProfileJobtitle jobtitle={jobtitle} institution={institution} fontType="medium" />
          {groups.length > 0 && (
            <ScrollView horizontal showsHorizontalScrollIndicator={false} style={CommonStyles.marginTop8}>
              <TagsView arrTags={groups} arrSelected={groups} type="fill" fontSize={SKFontSize.size10} />
            </ScrollView>
          )}
        </View>
      </View>
      <SKButton
        type="secondary"
        text={LanguageText.dynamic.KViewFullProfile}
        onPress={open}
        style={CommonStyles.marginTopStandard}
      />
    </>
  );
}

/**
 * The picture is centred against the texts, whose height depends on which details the person has.
 */
const styles = StyleSheet.create({row: {gap: SKMargin.m12, alignItems: 'center'}, texts: {gap: 2}});
