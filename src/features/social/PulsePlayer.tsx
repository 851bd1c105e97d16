import {useRoute} from '@react-navigation/native';

import {type ScreenRoute} from '@/core/navigation/routes';
import {StoryPlayer} from './components/StoryPlayer';

/** Stories on the whole screen. A notification can ask the open screen for another one, which then begins anew. */
export function PulsePlayer() {
  const {index, id} = useRoute<ScreenRoute<'PulsePlayer'>>().params;
  return <StoryPlayer key={`${index}/${id}`} index={index} id={id} />;
}
