import {useCallback, useRef, useState} from 'react';

import {pause} from '@/core/common/pause';
import {type KioskBadgeData} from '@/core/records/badgeRecords';
import {badgeFile} from '@/platform/badgeFile';
import {files} from '@/platform/files';
import {turnPicture} from '@/platform/turnPicture';
import {exportKioskUser} from './exportKioskUser';
import {readFold} from './readFold';
import {type MakeBadge} from './useBadgeDesk';

type Drawing = {id: number; badgeData: KioskBadgeData; onDrawn: (picture: string | undefined) => void};

/** A drawing that hasn't come by then never will, and the next person's badge waits for it. */
const LIMIT = 30_000;

/** Makes badges by drawing them out of sight: the screen shows `BadgeDrawing` with `drawing` while there is one. */
export function useDrawnBadge() {
  const [drawing, setDrawing] = useState<Drawing>();
  const lastId = useRef(0);

  const makeBadge = useCallback<MakeBadge>(async attendee => {
    const badgeData = await exportKioskUser(attendee);
    if (!badgeData) return 'kMissingTemplate';
    const id = ++lastId.current;
    const drawn = new Promise<string | undefined>(onDrawn => setDrawing({id, badgeData, onDrawn}));
    const picture = await Promise.race([drawn, pause(LIMIT).then(() => undefined)]);
    setDrawing(held => (held?.id === id ? undefined : held));
    if (!picture) return 'kSomethingWentWrongMsg';
    await files.move(picture, badgeFile('front'));
    if (readFold().hasTwoPages) await turnPicture(badgeFile('front'), badgeFile('back'));
    return badgeData;
  }, []);
  return {drawing, makeBadge};
}
