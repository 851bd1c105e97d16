import {StyleSheet} from 'react-native';

import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {ExhibitorItem} from '@/features/exhibitors/components/ExhibitorItem';
import {useExhibitorList} from '@/features/exhibitors/useExhibitorList';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {MOST_CARDS, narrow} from './stripSizes';

const open = (id: number) => NavigationUtil.navigate('ExhibitorDetails', {id});

export function OverviewExhibitor(section: Section) {
  const exhibitors = useExhibitorList(undefined, MOST_CARDS + 1);
  return (
    <SectionStrip
      {...section}
      items={exhibitors}
      renderItem={exhibitor => (
        <ExhibitorItem
          key={exhibitor.exhibitorid}
          item={exhibitor}
          type="grid"
          onPress={open}
          style={[CommonStyles.noMargin, CommonStyles.shadow, styles.card]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({card: {width: narrow}});
