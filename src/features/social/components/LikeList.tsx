/*
 * Shows who reacted to something, in a sheet whose tabs narrow the list to one emoji. The tabs are
 * built from the reactions found in the data, and the chosen tab's index is the only state. Each
 * entry becomes an attendee's cell if an id can be found for it, and a bare name otherwise.
 */
import {useState} from 'react';
import {useWindowDimensions, View} from 'react-native';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {type LikeRecord} from '@/core/records/socialRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {likerOf} from '@/state/appNetworking/contentKinds';
import {RecyclingList} from '@/ui/lists/RecyclingList';
import {AttendeeCell} from '@/ui/people/AttendeeCell';
import {ProfileName} from '@/ui/people/ProfileName';
import {Sheet} from '@/ui/popups/Sheet';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {PLAIN_LIKE} from '../react';

/** A like, a vote, or somebody known by a name alone. */
type Liker = Partial<LikeRecord> & {appuserid?: number; name?: string};

export type LikeListRequest = {
  data: Liker[];
  /** Votes have no reaction to show. */
  hideIcon?: boolean;
};

const ROW_HEIGHT = 80;
const ROOM_ABOVE = 300;

/** The sheet of `showLikeList`, with a tab for each emoji. */
export function LikeList({data, hideIcon = false}: LikeListRequest) {
  const {height} = useWindowDimensions();
  const [chosen, setChosen] = useState(0);
  // Plain likes get no tab of their own and are found only under the first one. With `hideIcon`
  // that first tab is the only one.
  const icons = hideIcon ? [] : Common.getLikeIcons(data as LikeRecord[]).filter(icon => icon !== PLAIN_LIKE);
  // Tab 0 stands for everybody, so the emojis begin at 1: tab 2 gives `icons[1]`. For tab 0 the
  // index is -1, which yields undefined and leaves the data unfiltered.
  const icon = icons[chosen - 1];
  const shown = icon ? data.filter(like => like.icon === icon) : data;
  // At a window height of 800 the list may take 500. At 400 only 100 would be left, so the floor
  // of two rows, 160, applies.
  const room = Math.max(height - ROOM_ABOVE, 2 * ROW_HEIGHT);

  return (
    <Sheet>
      <View style={CommonStyles.paddingVertical12}>
        <ScrollableSegment data={[LanguageText.dynamic.kAll, ...icons]} selectedIndex={chosen} onPress={setChosen} />
        <View style={{height: Math.min(room, data.length * ROW_HEIGHT)}}>
          <RecyclingList
            data={shown}
            keyExtractor={(_like, place) => `${place}`}
            renderItem={({item}) => {
              const appuserid = likerOf(item as LikeRecord) ?? item.appuserid;
              if (!appuserid) return <ProfileName name={item.name} style={CommonStyles.paddingStandard} />;
              const mark = item.icon === PLAIN_LIKE ? '❤️' : item.icon;
              return <AttendeeCell appuserid={appuserid} likeIcon={hideIcon ? undefined : mark} hideTags />;
            }}
          />
        </View>
      </View>
    </Sheet>
  );
}
