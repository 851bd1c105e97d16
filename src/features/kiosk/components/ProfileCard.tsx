/*
 * Shows an attendee's picture, name, job title and categories side by side in a card. Only the id
 * comes in; the categories are looked up in the store here, and the other parts get the id to find
 * their own data.
 */
import {ScrollView, StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {selUserCategoriesAsInterest} from '@/state/appEvent/appEventSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {TagItem} from '@/ui/pickers/TagItem';

/** Lets the staff see at a glance who stands there, and what for. */
export function ProfileCard({appuserid}: {appuserid: number}) {
  // Undefined while the attendee isn't in the store, so the selector below has to cope with
  // missing categories.
  const cats = useAppSelector(selAttendeeById(appuserid))?.usercategory;
  const categories = useAppSelector(state => selUserCategoriesAsInterest(state, {cats}));
  return (
    <View style={[CommonStyles.row, styles.card]}>
      <ProfileImage appuserid={appuserid} size={60} radius={null} force disabled />
      <View style={styles.texts}>
        <ProfileName appuserid={appuserid} fontType="bold" fontSize={SKFontSize.size18} force disabled />
        <ProfileJobtitle appuserid={appuserid} />
        <ScrollView horizontal showsHorizontalScrollIndicator={false}>
          {categories.map(category => (
            <TagItem key={category.interestid} item={category} type="fill" selected />
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

/**
 * Shrinking keeps the column within the card: without it, a long row of tags would widen the
 * column instead of scrolling sideways. The stretch gives the card its full width even in a parent
 * that centres its children.
 */
const styles = StyleSheet.create({
  card: {gap: SKMargin.m12, alignSelf: 'stretch'},
  texts: {flexShrink: 1},
});
