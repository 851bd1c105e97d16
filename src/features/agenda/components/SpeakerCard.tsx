/*
 * Draws a speaker as a portrait card with a shaded photo, a tag and the name, either below the
 * photo or laid over it. The speaker comes as a record or is looked up by id, and a record wins
 * over an id. A touch goes to onPress if given, otherwise to the speaker's details.
 */
import {LinearGradient} from 'expo-linear-gradient';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type SpeakerRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {memo} from '@/core/theme/memo';
import {SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CustomButton} from '@/core/ui/CustomButton';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {selSpeakerById} from '@/state/appOther/appOtherSelectors';
import {useAppSelector} from '@/state/hooks';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {useSpeakerDetails} from '../useSpeakerDetails';
import {SpeakerTag} from './SpeakerTag';

type SpeakerCardProps = {
  /**
   * Tag, job title and company are read from this record alone, so a card made from an id shows
   * just photo and name.
   */
  item?: SpeakerRecord;
  /** In place of the speaker's own record. */
  id?: number;
  /**
   * The photo's height, not always the card's: without overlay the texts add theirs below it.
   */
  height: number;
  /** Lays the name over the photo. */
  overlay?: boolean;
  style?: StyleProp<ViewStyle>;
  /** In place of opening the speaker's page. */
  onPress?: (speaker: SpeakerRecord) => void;
};

/** A speaker's portrait with the name. Nothing when there is no such speaker. */
export const SpeakerCard = memo(function SpeakerCard({
  item,
  id,
  height,
  overlay = false,
  style,
  onPress,
}: SpeakerCardProps) {
  // Hooks cannot be skipped, so the lookup also runs when item is given and id is undefined.
  const stored = useAppSelector(state => selSpeakerById(state, {id}));
  const {openSpeakerDetails} = useSpeakerDetails();
  const speaker = item ?? stored;
  if (!speaker) return null;
  // Portrait format of 2 to 3: a height of 180 gives a width of 120.
  const width = height / 1.5;
  // White is for the name on the photo; undefined leaves the label its own colour on the card's
  // ground.
  const color = overlay ? SKColors.whiteNoChange : undefined;
  // Both ends of the gradient are black and differ only in alpha, so the shade fades without
  // changing its hue.
  const shade = (alpha: number) => colorWithOpacity(SKColors.blackNoChange, alpha);
  // The order of the children matters: the gradient fills the whole card, clear down to 40 percent
  // and half black at the bottom, and the tag and texts are drawn above it. With overlay the job
  // title gets 2 lines at most, as it takes room from the photo, otherwise 6.
  return (
    <CustomButton
      onPress={() => (onPress ?? openSpeakerDetails)(speaker)}
      style={[
        CommonStyles.borderRadiusStandard,
        CommonStyles.hideOverflow,
        {width},
        !overlay && [CommonStyles.shadow, BackgroundColor()],
        style,
      ]}
    >
      <AppImage
        source={NetworkAPI.getFilePath(speaker.profileimage)}
        standIn={speaker.profileimage ? undefined : images.placeholder}
        resizeMode="cover"
        isStatic
        style={[{width, height}, BackgroundColor(SKColors.grey100)]}
      />
      <LinearGradient colors={[shade(0), shade(0.5)]} locations={[0.4, 1]} style={StyleSheet.absoluteFill} />
      <SpeakerTag category={item?.categorytitle} style={styles.tag} />
      <View style={[styles.texts, overlay && CommonStyles.absoluteBottom, !overlay && BackgroundColor()]}>
        <SKTextLabel
          text={fullNameOf(speaker)}
          fontType="medium"
          fontSize={SKFontSize.size14}
          numberOfLines={1}
          color={color}
        />
        {item?.position ? (
          <ProfileJobtitle
            jobtitle={item.position}
            institution={item.company}
            useNewLine={overlay}
            color={color}
            numberOfLines={overlay ? 2 : 6}
          />
        ) : null}
      </View>
    </CustomButton>
  );
});

const styles = StyleSheet.create({
  tag: {position: 'absolute', top: SKMargin.m4, start: SKMargin.m8},
  // Covers the photo's shade also where the card is as high as a longer one beside it.
  texts: {flexGrow: 1, padding: SKMargin.m8},
});
