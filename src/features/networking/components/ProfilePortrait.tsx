/*
 * Shows a round portrait that starts as a muted video, if there is one, and turns into the picture
 * when the video ends or fails. The video pauses while the screen is out of focus. A press opens
 * what is there in the media viewer, beginning with what is on show.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {BackgroundColor} from '@/core/theme/SKColors';
import {CustomButton} from '@/core/ui/CustomButton';
import {LayoutAnimationUtil} from '@/core/ui/LayoutAnimationUtil';
import {openMedia} from '@/ui/media/openMedia';
import {videoSource} from '@/ui/media/videoSource';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {VideoPlayer} from '@/ui/video/VideoPlayer';

type ProfilePortraitProps = {appuserid: number; name: string; profileurl?: string; videourl?: string};

/** Somebody's picture, after their profile video has played once without sound. A touch shows both in full. */
export function ProfilePortrait({appuserid, name, profileurl, videourl}: ProfilePortraitProps) {
  const hasFocus = useScreenFocus();
  const [hasPlayed, setPlayed] = useState(false);
  const video = hasPlayed ? undefined : videourl;
  // While the video plays the order is video, picture; afterwards it is picture, video. Missing
  // and empty paths drop out, and with none left the button is disabled.
  const media = [video, profileurl, hasPlayed ? videourl : undefined].filter(path => path !== undefined && path !== '');
  // Serves errors as well as the end, so a broken video gives way to the picture.
  const finish = () => {
    LayoutAnimationUtil.animateDeletingContent();
    setPlayed(true);
  };

  return (
    <CustomButton
      disabled={!media.length}
      accessibilityLabel={name}
      onPress={() => openMedia(media.flatMap(path => path ?? []))}
      style={[styles.box, BackgroundColor()]}
    >
      {video ? (
        <View style={styles.untouched}>
          <VideoPlayer
            source={videoSource(video).video}
            poster={videoSource(video).poster}
            paused={!hasFocus}
            muted
            showPlaceholder={false}
            takesAudioFocus={false}
            resizeMode="cover"
            onEnd={finish}
            onError={finish}
            style={styles.video}
          />
        </View>
      ) : (
        <ProfileImage
          appuserid={appuserid}
          uri={profileurl || undefined}
          size={SIZE}
          radius={SIZE / 2}
          showRing={Boolean(videourl)}
          force
          disabled
        />
      )}
    </CustomButton>
  );
}

/**
 * Has to stand above the styles, which read it as the module loads; the component reads it later,
 * on render.
 */
const SIZE = 90;
/**
 * The box is 90 plus twice 6, so 102 wide, and its radius of 51 makes it a circle. The video takes
 * no touches, which leaves them to the button around it.
 */
const styles = StyleSheet.create({
  box: {padding: 6, borderRadius: 51, marginTop: -20, marginEnd: 6},
  untouched: {pointerEvents: 'none'},
  video: {width: SIZE, height: SIZE, borderRadius: SIZE / 2},
});
