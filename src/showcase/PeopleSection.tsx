/*
 * Shows how people appear in the app: avatars, names, attendee cells, bookmarks, choices and
 * formatted posts. The components for people are mostly given a bare appuserid and no record, so
 * the details have to come from data they look up themselves. Local state covers the radio choice
 * and one switch, and the two buttons for attendees open a sheet through showSheet with a slice of
 * the sample ids.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {SKButton} from '@/core/ui/SKButton';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {ShowcaseCard} from '@/showcase/ShowcaseCard';
import {SKSwitch} from '@/ui/input/SKSwitch';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {ImageTrails} from '@/ui/people/ImageTrails';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {ProfileName} from '@/ui/people/ProfileName';
import {showAttendeeList} from '@/ui/people/showAttendeeList';
import {AppCheckbox} from '@/ui/text/AppCheckbox';
import {SKFormattedText} from '@/ui/text/SKFormattedText';
import {SKTextViewMore} from '@/ui/text/SKTextViewMore';
import {sampleIds} from './sampleAttendees';

/**
 * Puts several kinds of marked text into one string, among them a web address, an e-mail address,
 * a phone number and a hashtag, so that one sample shows how they sit side by side. Pressing the
 * hashtag reports its value in a toast.
 */
const POST =
  'Thanks <&#;1;#&> and <&#;8;#&>! Slides at www.example.org/slides, questions to ana@example.org or 555-123-4567. #keynote';
/**
 * Eight times 66 characters give 528, enough to run past the three lines that SKTextViewMore shows
 * before it is opened.
 */
const LONG = 'The halls open at eight, and breakfast is served by the entrance. '.repeat(8);

export function PeopleSection() {
  const [choice, setChoice] = useState('Yes');
  // Shared by the switch and the "Remember me" box, so pressing either one moves both.
  const [isOn, setOn] = useState(true);
  // An undefined or empty text leaves the current choice as it is. The two radio buttons compare
  // choice with their own text, so the strings in selected must match those in text exactly.
  const choose = (text?: string) => text && setChoice(text);
  return (
    <>
      <ShowcaseCard title="Avatars">
        <View style={[CommonStyles.row, styles.row]}>
          <ProfileImage appuserid={1} />
          <ProfileImage appuserid={3} />
          <ProfileImage appuserid={8} />
          <ProfileImage appuserid={8} force />
          <ProfileImage isAnonymous />
          <ProfileImage appuserid={4} showRing />
          <ProfileImage appuserid={12} showRing size={64} radius={null} />
        </View>
        <ImageTrails data={['AR.', 'bf.', 'co.', 'dl.', 'eõ.', 'fa.', 'lw.']} />
        <ImageTrails data={['AR.', 'BF.', 'CO.']} remaining={10} />
      </ShowcaseCard>
      <ShowcaseCard title="Names">
        <View>
          <ProfileName appuserid={1} />
          <ProfileJobtitle appuserid={1} />
        </View>
        <View>
          <ProfileName appuserid={8} />
          <ProfileJobtitle jobtitle="Engineer " institution="Lumen" useNewLine />
        </View>
      </ShowcaseCard>
      <ShowcaseCard title="Attendees">
        <View style={styles.cells}>
          <AttendeeCell appuserid={2} showRing showMessage distance={1500} />
          <AttendeeCell appuserid={8} showMessage />
          <AttendeeCell appuserid={5} note="Met at the booth, see www.example.org" likeIcon="🎉" />
          <AttendeeCell appuserid={7} overrideNetworking hideTags />
        </View>
        <SKButton text="Three attendees" onPress={() => showSheet(3)} />
        <SKButton type="secondary" text="Thousand attendees" onPress={() => showSheet(1000)} />
      </ShowcaseCard>
      <ShowcaseCard title="Bookmarks and switches">
        <View style={[CommonStyles.row, styles.row]}>
          <BookmarkButton type="user" typeid={1} isAgenda />
          <SKSwitch value={isOn} onValueChange={setOn} accessibilityLabel="Switch" />
        </View>
      </ShowcaseCard>
      <ShowcaseCard title="Choices">
        <View>
          <AppCheckbox text="Yes" isRadioButton selected={choice === 'Yes'} onPress={choose} />
          <AppCheckbox text="No" isRadioButton selected={choice === 'No'} onPress={choose} />
          <AppCheckbox text="Remember me" selected={isOn} onPress={() => setOn(!isOn)} />
          <AppCheckbox text="Tea" hasBorder hasAnswered barPercent={65} subtitle="13 votes" selected onPress={choose} />
          <AppCheckbox text="Coffee, with a name that runs over a line" hasBorder hasAnswered barPercent={35} />
        </View>
      </ShowcaseCard>
      <ShowcaseCard title="Texts">
        <SKFormattedText text={POST} onHashtag={tag => SKToastMsg.showToast({title: tag.value, type: 'success'})} />
        <View>
          <SKTextViewMore text={LONG} numberOfLines={3} allowToggle />
        </View>
      </ShowcaseCard>
    </>
  );
}

/**
 * Asks for the first count ids. slice stops at the end of the array, so a count of 1000 with fewer
 * sample ids gives a shorter list and no error.
 */
function showSheet(count: number) {
  const data = sampleIds.slice(0, count);
  showAttendeeList({
    data,
    title: 'Team Aurora',
    logs: data.slice(0, 5).map(userid => ({userid, points: userid * 10 - 10})),
    // The attendee may be undefined or have no username; the empty string keeps the title a
    // string.
    onInfoPress: attendee => SKToastMsg.showToast({title: attendee?.username ?? '', type: 'success'}),
  });
}

/**
 * Wrapping lets the avatars flow onto a second line on narrow screens. The negative margin widens
 * the attendee cells by m16 on both sides, beyond the box that holds them.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, flexWrap: 'wrap'},
  cells: {marginHorizontal: -SKMargin.m16},
});
