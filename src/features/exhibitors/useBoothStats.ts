import {useAnswer} from '@/core/http/useAnswer';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {fetchBoothStats} from '@/state/operations/companyOperations';

async function load(type: 'exhibitor' | 'sponsor', id: number) {
  const figures = await fetchBoothStats(type, id);
  LayoutAnimationUtil.animateEaseInOut();
  return figures;
}

/** The figures of a booth, for those who may see them. */
export const useBoothStats = (type: 'exhibitor' | 'sponsor', id: number, isAllowed = true) =>
  useAnswer(isAllowed && !!id && load, [type, id]);
