import {useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type LeadInfoRecord} from '@/core/records/userRecords';
import {readCardPhoto} from '@/state/operations/leadOperations';
import {queueLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {type PickedMediaRecord} from '@/ui/media/showImagePicker';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {openQueuedLead} from './scanLead';
import {toast} from './toast';

/**
 * Has the photo of a business card read, and opens what it says. Without a network the photo is the lead, until it can
 * be read.
 */
export function useBusinessCard() {
  const {navigate} = useRootNavigation();
  const [isReading, setReading] = useState(false);

  const read = async (photo: PickedMediaRecord) => {
    const token = `${Date.now()}`;
    const isKept = queueLead({token, photo: photo.path});
    const waitThere = () => (isKept ? openQueuedLead(token) : toast('kSomethingWentWrongMsg'));
    if (!NetworkAPI.userAccess.isConnected) return waitThere();

    setReading(true);
    const reply = await readCardPhoto(photo.path);
    setReading(false);
    const {code, info} = reply ? reply.resource : {};
    if (code === 'no_internet') return waitThere();
    if (code === 'lead_scanned' && info) {
      queueLead({token, additionalInfo: JSON.stringify(info)});
      return navigate('EditExternalLead', {leadinfo: info as LeadInfoRecord, leadid: 0, token});
    }
    settleOfflineLead(token, true);
    if (!code) toast('kInvalidBusinessCard');
  };
  const pick = useImagePicker('card', photo => void read(photo));
  return {isReading, capture: () => pick({mediaType: 'photo', pickerType: 'both', croping: true})};
}
