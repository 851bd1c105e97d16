/*
 * Draws one person as a row with picture and name, and hands the id to onPress when tapped. The
 * row reads the name from the store by itself, so a list has to pass on nothing but ids.
 */
import {StyleSheet} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKMargin} from '@/core/theme/sizes';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selAttendeeById} from '@/state/appAttendees/appAttendeesSelectors';
import {useAppSelector} from '@/state/hooks';
import {ProfileImage} from '@/ui/people/ProfileImage';

/**
 * The row's style takes its height from here, so a list that reckons with this number agrees with
 * what is drawn.
 */
export const PERSON_HEIGHT = 64;

/** Somebody of the directory whom the staff has searched for. */
export const PersonResult = memo(function PersonResult({id, onPress}: {id: number; onPress: (id: number) => void}) {
  // Undefined as long as the store doesn't hold this attendee; the accessibility label then
  // becomes an empty string.
  const name = useAppSelector(state => selAttendeeById(id)(state)?.username);
  return (
    <CustomButton accessibilityLabel={name ?? ''} onPress={() => onPress(id)} style={[CommonStyles.row, styles.row]}>
      <ProfileImage appuserid={id} size={48} radius={24} force disabled />
      <SKTextLabel text={name} fontType="bold" numberOfLines={2} style={CommonStyles.flexOne} />
    </CustomButton>
  );
});

const styles = StyleSheet.create({
  row: {height: PERSON_HEIGHT, gap: SKMargin.m12, paddingHorizontal: SKMargin.m12},
});
