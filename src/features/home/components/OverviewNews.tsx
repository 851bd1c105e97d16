/*
 * Reads the news list that belongs to one tab and shows it as a strip of wide cards.
 */
import {NewsItem} from '@/features/content/components/NewsItem';
import {selNewsList} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {type Section} from '../cards';
import {SectionStrip} from './SectionStrip';
import {wideCard} from './stripSizes';

/**
 * apptabid is taken out of the props because it selects the list; the rest is what SectionStrip
 * gets.
 */
export function OverviewNews({apptabid, ...section}: Section & {apptabid: string}) {
  const news = useAppSelector(state => selNewsList(state, {id: apptabid, type: 'news'}));
  return (
    <SectionStrip
      {...section}
      items={news}
      renderItem={item => <NewsItem key={item.newsid} item={item} style={wideCard} />}
    />
  );
}
