/*
 * Shows one photo that can be zoomed, and over its lower part the owner, the caption and the bar
 * for likes, comments and sharing. The photo is read from the store by id, and the same target of
 * kind and id serves the bar and the comment sheet. The overlay appears just when the event has
 * the user feature. Dismissing and zooming are reported to the parent, which owns the screen
 * around the photo.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BorderColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {shareFile} from '@/platform/share';
import {selGalleryPostWithId} from '@/state/appNetworking/appNetworkingSelectors';
import {commentsOf} from '@/state/appNetworking/contentKinds';
import {useAppSelector} from '@/state/hooks';
import {ZoomablePhoto} from '@/ui/media/ZoomablePhoto';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileName} from '@/ui/people/ProfileName';
import {showComments} from '../showComments';
import {PostCommentLike} from './PostCommentLike';

type GalleryPostProps = {id: number; onDismiss: () => void; onZoomChange?: (isZoomed: boolean) => void};

/**
 * The photo is downloaded first because shareFile is given the uri of the downloaded file, not the
 * path on the server. If the download yields nothing, no share dialog opens.
 */
async function share(path: string): Promise<void> {
  const file = await NetworkAPI.downloadFile(path);
  if (file) await shareFile(file.uri);
}

/** A photo of the gallery on the whole screen, with what its owner and others say about it. */
export const GalleryPost = memo(function GalleryPost({id, onDismiss, onZoomChange}: GalleryPostProps) {
  const {bottom} = useSafeAreaInsets();
  const post = useAppSelector(state => selGalleryPostWithId(state, {id}));
  // Nothing is drawn for an id that the store does not know. The hooks stand above this line so
  // that they run in either case.
  if (!post) return null;
  const {imagepath, appuserid, caption, createon} = post;
  // The const assertion keeps the type as the literal 'gallery'; as a plain string it would not
  // fit where a kind of content is expected.
  const target = {type: 'gallery', postid: id} as const;
  const shade = (opacity: number) => colorWithOpacity(SKColors.blackNoChange, opacity);

  // The overlay covers part of the photo, so its containers are box-none and the shade takes no
  // touches: a pinch or drag between the texts still reaches the photo. The inset is added below
  // the bar, while the shade fills the overlay down to the edge of the screen. A photo without an
  // appuserid shows no owner row.
  return (
    <View style={CommonStyles.flexOne}>
      <ZoomablePhoto
        source={imagepath}
        onDismiss={onDismiss}
        onZoomChange={onZoomChange}
        style={CommonStyles.flexOne}
      />
      {EVENT_CONSTANTS.hasUserFeature && (
        <View pointerEvents="box-none" style={[CommonStyles.absoluteBottom, {paddingBottom: bottom}]}>
          <LinearGradient
            pointerEvents="none"
            colors={[shade(0), shade(0.5), shade(0.75)]}
            locations={[0, 0.35, 1]}
            style={[StyleSheet.absoluteFill, styles.shade]}
          />
          <View pointerEvents="box-none" style={[CommonStyles.narrow, styles.texts]}>
            {!!appuserid && (
              <View pointerEvents="box-none" style={[CommonStyles.row, styles.owner]}>
                {/* Initials stand on a dark disc, which would vanish beside the photo. */}
                <View style={[CommonStyles.borderWidth1, styles.face, BorderColor(SKColors.whiteNoChange, 0.44)]}>
                  <ProfileImage appuserid={appuserid} size={36} radius={18} />
                </View>
                <View pointerEvents="box-none" style={CommonStyles.flexOne}>
                  <ProfileName
                    appuserid={appuserid}
                    numberOfLines={1}
                    color={SKColors.whiteNoChange}
                    style={CommonStyles.alignSelfStart}
                  />
                  <SKTextLabel
                    text={Common.toLocalDateTime(createon, 'll')}
                    fontSize={SKFontSize.size10}
                    color={SKColors.whiteNoChange}
                  />
                </View>
              </View>
            )}
            {Common.isHavingContent(caption) && (
              <SKTextLabel text={caption} fontSize={SKFontSize.size14} color={SKColors.whiteNoChange} />
            )}
          </View>
          <View pointerEvents="box-none" style={CommonStyles.narrow}>
            <PostCommentLike
              {...target}
              color={SKColors.whiteNoChange}
              separatorColor={SKColors.grey500}
              actionComment={() => showComments({...target, isCommenting: true})}
              actionCommentList={() => {
                // The list opens only if there is a comment to read. The comment action opens it
                // in any case, with isCommenting set, so that a first comment can be written.
                if (commentsOf('gallery', post).length) showComments({...target, isCommenting: false});
              }}
              actionShare={() => void share(imagepath)}
            />
          </View>
        </View>
      )}
    </View>
  );
});

/**
 * The shade begins 64 above the overlay, which lets it fade in before the texts start. The face is
 * an image of 36 with a border of 1 on both sides, 38 in all, hence the radius of 19.
 */
const styles = StyleSheet.create({
  // It is dark enough by the time that it reaches the owner's name.
  shade: {top: -64},
  texts: {padding: SKMargin.m16, gap: SKMargin.m12},
  owner: {gap: SKMargin.m8},
  face: {borderRadius: 19},
});
