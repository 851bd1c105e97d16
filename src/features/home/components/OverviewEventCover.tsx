import {useEffect, useState} from 'react';
import {View} from 'react-native';

import {Common} from '@/core/common/Common';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {VideoPlayer} from '@/ui/video/VideoPlayer';
import {EventPicture} from './EventPicture';

type OverviewEventCoverProps = {
  /** Files on the device. With a video the picture is not drawn. */
  image?: string;
  video?: string;
  height: number;
};

const RETRY_AFTER = 2000;

/** What the event shows at the top of its dashboard. */
export function OverviewEventCover({image, video, height}: OverviewEventCoverProps) {
  return (
    <View style={[CommonStyles.absoluteTop, {height}, BackgroundColor(SKColors.grey200)]}>
      {video && Common.isHavingContent(video) ? (
        <CoverVideo source={video} />
      ) : (
        <EventPicture name="cover" file={image} resizeMode="cover" style={CommonStyles.flexOne} />
      )}
    </View>
  );
}

/** Plays silently and over and over. A video that fails, as while it is still on its way to the device, starts anew. */
function CoverVideo({source}: {source: string}) {
  const isFocused = useScreenFocus();
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setFailed] = useState(false);

  useEffect(() => {
    if (!hasFailed) return undefined;
    const timer = setTimeout(() => {
      setFailed(false);
      setAttempt(count => count + 1);
    }, RETRY_AFTER);
    return () => clearTimeout(timer);
  }, [hasFailed]);

  return (
    <VideoPlayer
      key={attempt}
      source={{uri: source}}
      resizeMode="cover"
      repeat
      muted
      volume={0}
      paused={!isFocused}
      showPlaceholder={false}
      takesAudioFocus={false}
      keepsScreenOn={false}
      onError={() => setFailed(true)}
      style={CommonStyles.flexOne}
    />
  );
}
