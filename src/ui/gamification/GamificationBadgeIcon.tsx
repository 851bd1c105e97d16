/*
 * Draws the picture that belongs to a type of challenge, at the size asked for.
 */
import {type StyleProp, type ViewStyle} from 'react-native';

import {type GamificationChallengeType} from '@/core/records/contentRecords';
import {images} from '@/core/theme/images';
import {ImageWidthHeight} from '@/core/theme/sizes';
import {AppImage} from '@/core/ui/AppImage';

type Props = {type: GamificationChallengeType; size: number; style?: StyleProp<ViewStyle>};

/** The badge of a kind of challenge. The tasks of quests have none. */
export function GamificationBadgeIcon({type, size, style}: Props) {
  // The wider type admits that a type may have no picture, so the lookup can give undefined and
  // the component then draws nothing.
  const badges: Partial<Record<GamificationChallengeType, number>> = images.gamification;
  const badge = badges[type];
  return badge ? <AppImage source={badge} isAsset style={[ImageWidthHeight(size, size), style]} /> : null;
}
