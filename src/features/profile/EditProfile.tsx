/*
 * Shows the profiles that can be edited, with a bar to switch between them once there are at least
 * two. A ProfileTab is rendered for each profile, not just for the selected one, and isSelected
 * tells it whether it is in front. Each also gets load, to fetch the profiles again, and
 * showUnsaved, to bring forward another tab with unsaved changes.
 */
import {useRoute} from '@react-navigation/native';
import {useState} from 'react';
import {useWindowDimensions} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {type ScreenRoute} from '@/core/navigation/routes';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {NoAnswer} from '@/ui/lists/NoAnswer';
import {ScrollableSegment} from '@/ui/tabs/ScrollableSegment';
import {ProfileTab} from './components/ProfileTab';
import {isSinglePage} from './profileForm';
import {isUnsaved} from './useProfileDraft';
import {useProfileTabs} from './useProfileTabs';

/** Changes the profiles that the user owns: the own one, and those of a company or a speaker. */
export function EditProfile() {
  const {width} = useWindowDimensions();
  const {type = 'all', disableBack} = useRoute<ScreenRoute<'EditProfile'>>().params ?? {};
  const {tabs, hasOthers, isLoading, load} = useProfileTabs(type);
  // Holds the profile type instead of a place, so that the selection survives a reload that
  // changes the order or the number of tabs.
  const [selected, setSelected] = useState('');
  // If no tab has the selected type, findIndex gives -1 and the first tab counts as selected.
  // Without any tabs the index is 0 as well, and profile is undefined.
  const index = Math.max(
    0,
    tabs.findIndex(({profiletype}) => profiletype === selected),
  );
  const profile = tabs.at(index);
  const isPlain = !profile || isSinglePage(profile.form);

  const select = (place: number) => {
    LayoutAnimationUtil.animateLinear();
    setSelected(tabs[place].profiletype);
  };
  // Goes to the first other tab with unsaved changes and returns whether there was one. With three
  // tabs, the middle one selected and both others unsaved, it selects the first and returns true.
  const showUnsaved = () => {
    const place = tabs.findIndex((tab, other) => other !== index && isUnsaved(tab));
    if (place >= 0) select(place);
    return place >= 0;
  };
  return (
    <SafeAreaView
      edges={['bottom']}
      style={[CommonStyles.flexOne, BackgroundColor(isPlain ? SKColors.grey50 : SKColors.white)]}
    >
      {tabs.length > 1 && (
        <ScrollableSegment
          data={tabs}
          selectedIndex={index}
          onPress={select}
          textAligin="center"
          customWidth={width / 3}
        />
      )}
      {tabs.map((tab, place) => (
        <ProfileTab
          key={`${tab.profiletype} ${tab.id}`}
          profile={tab}
          isSelected={place === index}
          disableBack={disableBack}
          reload={load}
          showUnsaved={showUnsaved}
        />
      ))}
      {!profile && hasOthers && <NoAnswer loading={isLoading} onRetry={() => void load()} />}
    </SafeAreaView>
  );
}
