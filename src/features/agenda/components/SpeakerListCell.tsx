/*
 * Draws one speaker as a pressable row with photo, texts and bookmark button. The whole row opens
 * the details through useSpeakerDetails, and the bookmark button is keyed by the speaker's id. The
 * category tag decides for itself whether it shows, so the row passes it on unchecked.
 */
import {StyleSheet, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {memo} from '@/core/theme/memo';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {BookmarkButton} from '@/ui/people/BookmarkButton';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {useSpeakerDetails} from '../useSpeakerDetails';
import {SpeakerTag} from './SpeakerTag';

/**
 * Leaving out hideBookmark shows the button, as it defaults to false.
 */
type SpeakerListCellProps = {item: SpeakerRecord; hideBookmark?: boolean};

/** A speaker in a list. */
export const SpeakerListCell = memo(function SpeakerListCell({item, hideBookmark = false}: SpeakerListCellProps) {
  // The hook gives the opening function, which gets the whole record and not just its id.
  const {openSpeakerDetails} = useSpeakerDetails();
  const {speakerid, profileimage, position, company, categorytitle} = item;
  // The placeholder is handed over only when the record names no image. The company is shown only
  // beside a position: a speaker with a company but no position gets neither.
  return (
    <CustomButton
      onPress={() => openSpeakerDetails(item)}
      style={[CommonStyles.row, CommonStyles.borderRadiusStandard, styles.row, BackgroundColor()]}
    >
      <AppImage
        source={NetworkAPI.getImagePath(profileimage, 30)}
        standIn={profileimage ? undefined : images.placeholder}
        resizeMode="cover"
        isStatic
        imgStyle={StyleSheet.absoluteFill}
        style={[
          CommonStyles.borderRadiusSmall,
          CommonStyles.hideOverflow,
          styles.photo,
          BackgroundColor(SKColors.grey100),
        ]}
      />
      <View style={[CommonStyles.flexOne, CommonStyles.alignStart]}>
        <SKTextLabel text={fullNameOf(item)} fontType="medium" fontSize={SKFontSize.size14} />
        {position ? <ProfileJobtitle jobtitle={position} institution={company} /> : null}
        <SpeakerTag category={categorytitle} />
      </View>
      {!hideBookmark && <BookmarkButton type="speaker" typeid={speakerid} />}
    </CustomButton>
  );
});

/**
 * The photo's style holds just its size; the image fills that box absolutely and is cropped to it
 * by "cover" and the hidden overflow.
 */
const styles = StyleSheet.create({
  row: {gap: SKMargin.m12, padding: SKMargin.m12, marginHorizontal: SKMargin.m8, marginVertical: SKMargin.m4},
  photo: ImageWidthHeight(44, 66),
});
