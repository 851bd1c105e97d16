import {useState} from 'react';

import {Common} from '@/core/common/Common';
import {type LeadInfoRecord} from '@/core/records/userRecords';
import {scanBusinessCard} from '@/state/operations/leadOperations';
import {queueLead} from '@/state/operations/leadQueue';
import {uploadName} from '@/state/operations/uploadName';
import {currentStay, isCurrentStay} from '@/state/stay';
import {showImagePicker} from '@/ui/media/showImagePicker';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {toast} from './toast';

/** Has the photo of a business card read, and opens what it says. */
export function useBusinessCard() {
  const {navigate} = useRootNavigation();
  const [isReading, setReading] = useState(false);

  const capture = async () => {
    const stay = currentStay();
    const photo = await showImagePicker({mediaType: 'photo', pickerType: 'both', croping: true});
    if (!photo || !isCurrentStay(stay)) return;
    const {path: uri, mime: type} = photo;
    setReading(true);
    const filename = uploadName(Common.getFileExtention(uri, type) ?? 'jpg');
    const reply = await scanBusinessCard({image: [{uri, type, filename}]});
    setReading(false);
    if (!isCurrentStay(stay)) return;
    const {code, info} = reply ? reply.resource : {};
    if (!code) return toast('kInvalidBusinessCard');
    if (code === 'no_internet') return toast('kNoInternet');
    if (code !== 'lead_scanned' || !info) return;
    const token = `${Date.now()}`;
    queueLead({token, additionalInfo: JSON.stringify(info)});
    navigate('EditExternalLead', {leadinfo: info as LeadInfoRecord, leadid: 0, token});
  };
  return {isReading, capture};
}
