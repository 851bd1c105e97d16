import {useMemo} from 'react';
import {useStore} from 'react-redux';

import {LanguageText} from '@/core/language/LanguageText';
import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {SKToastMsg} from '@/core/ui/SKToastMsg';
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {type RootState} from '@/state/store';

/** Each call opens a page of its own, also over that of the same speaker. */
const openSpeakerDetails = (speakerDetails: SpeakerRecord) => NavigationUtil.push('SingleSpeaker', {speakerDetails});

/** The ways to a speaker. */
export function useSpeakerDetails() {
  const store = useStore<RootState>();
  return useMemo(
    () => ({
      openSpeakerDetails,
      openSpeakerDetailsById: (id: number) => {
        const speaker = selSpeakerById(store.getState(), {id});
        if (speaker) return openSpeakerDetails(speaker);
        return SKToastMsg.showToast({title: LanguageText.dynamic.kSpeakerDeleted, type: 'error'});
      },
    }),
    [store],
  );
}
