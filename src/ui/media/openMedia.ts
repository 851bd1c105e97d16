import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type CommonScreens} from '@/core/navigation/routes';

/** Shows photos and videos on the whole screen, beginning with the one at `tapIndex`. */
export function openMedia(
  mediaList: string[],
  tapIndex = 0,
  source?: Pick<CommonScreens['AppMediaViewer'], 'screen' | 'associatedid'>,
): void {
  NavigationUtil.navigate('Common', {screen: 'AppMediaViewer', params: {mediaList, tapIndex, ...source}});
}
