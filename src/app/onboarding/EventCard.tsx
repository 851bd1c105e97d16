import {type StyleProp, type ViewStyle} from 'react-native';

import {type EventRecord} from '@/core/records/eventRecords';
import {type EventSearchRecord} from './useSearchEvent';

export type EventCardProps = {
  item: EventSearchRecord | EventRecord;
  onPress: (item: EventSearchRecord | EventRecord) => void;
  /** The icon stands above the texts in place of beside them. */
  card?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** One event in a list. */
export function EventCard(_props: EventCardProps) {
  return null;
}
