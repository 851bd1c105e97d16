import {useCallback, useRef, useState} from 'react';

import {pause} from '@/core/common/pause';
import {devLog} from '@/core/devLog';
import {type KioskBadgeData} from '@/core/records/badgeRecords';
import {type KioskUser} from '@/core/records/kioskRecords';
import {files} from '@/platform/files';
import {turnPicture} from '@/platform/turnPicture';
import {exportKioskUser} from './exportKioskUser';
import {readFold} from './readFold';
import {type MakeBadge} from './useBadgeDesk';

type Drawing = {id: number; data: KioskBadgeData; onDrawn: (picture: string | undefined) => void};

/** A drawing that hasn't come by then never will, and the next person's badge waits for it. */
const LIMIT = 30_000;

const images = {front: 'badge', back: 'badge180'};
const pathOf = (name: string) => `${files.documentsPath}/${name}.png`;

async function readData(attendee: KioskUser): Promise<KioskBadgeData | undefined> {
  const {isFolded, isReverse, singlepage, offset, dpi} = readFold();
  return exportKioskUser(attendee, isFolded, isReverse, singlepage, offset, offset, dpi);
}

/** Makes badges by drawing them out of sight: the screen shows `BadgeDrawing` with `drawing` while there is one. */
export function useDrawnBadge() {
  const [drawing, setDrawing] = useState<Drawing>();
  const lastId = useRef(0);

  const draw = useCallback(async (data: KioskBadgeData) => {
    const id = ++lastId.current;
    const drawn = new Promise<string | undefined>(onDrawn => setDrawing({id, data, onDrawn}));
    const picture = await Promise.race([drawn, pause(LIMIT).then(() => undefined)]);
    setDrawing(held => (held?.id === id ? undefined : held));
    return picture;
  }, []);

  const makeBadge = useCallback<MakeBadge>(
    async attendee => {
      try {
        // Should this one fail, nobody may get the badge of the person before.
        await Promise.all([images.front, images.back].map(name => files.remove(pathOf(name))));
        const data = await readData(attendee);
        if (!data) return 'kMissingTemplate';
        const picture = await draw(data);
        if (!picture) return 'kSomethingWentWrongMsg';
        await files.move(picture, pathOf(images.front));
        if (readFold().hasTwoPages) await turnPicture(pathOf(images.front), pathOf(images.back));
        const {pageWidth: width, pageHeight: height, zebraPageWidth, zebraPageHeight} = data;
        return {images, pageSize: {width, height, zebraPageWidth, zebraPageHeight}};
      } catch (error) {
        devLog('A badge could not be made', error);
        return 'kSomethingWentWrongMsg';
      }
    },
    [draw],
  );
  return {drawing, makeBadge};
}
