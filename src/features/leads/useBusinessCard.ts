/*
 * Stores a card's photo as a queued lead before asking for it to be read, and lets the outcome
 * decide about the row. Offline it waits in the queue, a contact that was read goes on to its edit
 * screen with the same token, and otherwise the row is settled.
 */
import {useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {readCardPhoto} from '@/state/operations/leadOperations';
import {queueLead, settleOfflineLead} from '@/state/operations/leadQueue';
import {type PickedMediaRecord} from '@/ui/media/showImagePicker';
import {useImagePicker} from '@/ui/media/useImagePicker';
import {openContact, openQueuedLead} from './scanLead';
import {toast} from './toast';

/**
 * Has the photo of a business card read, and opens what it says. Without a network the photo is the lead, until it can
 * be read.
 */
export function useBusinessCard() {
  const [isReading, setReading] = useState(false);

  const read = async (photo: PickedMediaRecord) => {
    // A photo brings no code to be kept under, so the time in milliseconds serves as token.
    const token = `${Date.now()}`;
    const isKept = queueLead({token, photo: photo.path});
    // Only a stored row gives the form something to open; if storing failed, the user is told
    // instead.
    const waitThere = () => (isKept ? openQueuedLead(token) : toast('kSomethingWentWrongMsg'));
    if (!NetworkAPI.userAccess.isConnected) return waitThere();

    setReading(true);
    const reply = await readCardPhoto(photo.path);
    setReading(false);
    const {code, info} = reply ? reply.resource : {};
    if (code === 'no_internet') return waitThere();
    if (code === 'lead_scanned' && info) return openContact(token, info);
    settleOfflineLead(token, true);
    if (!code) toast('kInvalidBusinessCard');
  };
  const pick = useImagePicker('card', photo => void read(photo));
  return {isReading, capture: () => pick({mediaType: 'photo', pickerType: 'both', croping: true})};
}
