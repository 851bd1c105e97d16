import {StyleSheet} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SponsorItem} from '@/features/exhibitors/components/SponsorItem';
import {useSponsorList} from '@/features/exhibitors/useSponsorList';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {MOST_CARDS, narrow} from './stripSizes';

const open = (id: number) => NavigationUtil.navigate('SponsorDetails', {id});

export function OverviewSponsor(section: Section) {
  const sponsors = useSponsorList(undefined, MOST_CARDS + 1);
  return (
    <SectionStrip
      {...section}
      items={sponsors}
      renderItem={sponsor => (
        <SponsorItem
          key={sponsor.sponsorid}
          item={sponsor}
          type="grid"
          onPress={open}
          style={[CommonStyles.noMargin, CommonStyles.shadow, styles.card]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({card: {width: narrow}});
