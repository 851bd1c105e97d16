import {useState} from 'react';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {AppImage, type AppImageProps} from '@/core/ui/AppImage';
import {useAppSelector} from '@/state/hooks';

type EventPictureProps = Omit<AppImageProps, 'source'> & {name: 'icon' | 'cover'; file?: string};

const columns = {icon: 'eventicon', cover: 'eventcover'} as const;

/** A picture of the event from the device, or from the server as long as it is still on its way to the device. */
export function EventPicture({name, file, ...image}: EventPictureProps) {
  const path = useAppSelector(state => state.appEvent.eventInfo?.[columns[name]]);
  const [missing, setMissing] = useState<string>();
  const isMissing = missing !== undefined && missing === file;
  return (
    <AppImage
      key={String(isMissing)}
      {...image}
      source={isMissing ? NetworkAPI.getFilePath(path) : {uri: file}}
      showPlaceholder={false}
      noRetry={!isMissing}
      onError={() => setMissing(file)}
    />
  );
}
