/*
 * Shows the built-in attendee cards below a set of switches for what stands on them. The switches
 * change one shared record of parts, which goes to every card, so a single switch affects them all
 * alike. CardList hands a side to the child function, which passes it on to the cards.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {SKSwitch} from '@/ui/input/SKSwitch';
import {attendeeCardTemplates} from '../promotionCards';
import {AttendeeCard, type AttendeeCardParts} from './AttendeeCard';
import {CardList} from './CardList';

/** The app's own cards, for events without designs of theirs. */
export function PromoteAttendeeOld() {
  const user = useAppSelector(selUserInfo);
  // All parts start switched on. A part whose switch is not offered stays true, so a card can be
  // asked for a designation or company that the user does not have.
  const [shown, setShown] = useState<AttendeeCardParts>({name: true, designation: true, company: true, picture: true});
  const {kPromoteAttendeeDesc, kShowName, kShowDesignation, kShowCompany, kShowProfilePicture} = LanguageText.dynamic;
  // Name and picture are offered to everyone, the other two only when the user has content for
  // them. With a job title but no institution, three switches appear: name, designation and
  // picture.
  const choices: {part: keyof AttendeeCardParts; label: string; isOffered: boolean}[] = [
    {part: 'name', label: kShowName, isOffered: true},
    {part: 'designation', label: kShowDesignation, isOffered: Common.isHavingContent(user?.jobtitle)},
    {part: 'company', label: kShowCompany, isOffered: Common.isHavingContent(user?.institution)},
    {part: 'picture', label: kShowProfilePicture, isOffered: true},
  ];

  // A switch copies the record and replaces one key, so turning the company off leaves the other
  // three as they were. The cards get their template's place in the list and not the template, so
  // the order of attendeeCardTemplates decides which card is which.
  return (
    <CardList text={kPromoteAttendeeDesc}>
      {side => (
        <>
          <View style={[CommonStyles.borderRadiusStandard, styles.choices, BackgroundColor()]}>
            {choices.map(
              ({part, label, isOffered}) =>
                isOffered && (
                  <View key={part} style={styles.choice}>
                    <SKTextLabel text={label} fontType="medium" style={CommonStyles.flexOne} />
                    <SKSwitch
                      value={shown[part]}
                      accessibilityLabel={label}
                      onValueChange={isOn => setShown({...shown, [part]: isOn})}
                    />
                  </View>
                ),
            )}
          </View>
          {attendeeCardTemplates.map((_template, place) => (
            <AttendeeCard key={place} place={place} side={side} shown={shown} />
          ))}
        </>
      )}
    </CardList>
  );
}

/**
 * A minimum height instead of a fixed one lets a row grow when its label wraps or the system font
 * is large.
 */
const styles = StyleSheet.create({
  choices: {paddingHorizontal: SKMargin.m8, paddingVertical: SKMargin.m12},
  choice: {flexDirection: 'row', alignItems: 'center', minHeight: 48},
});
