import {type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {type PromotionCardTemplateRecord} from '../promotionCards';
import {ShareablePicture} from './ShareablePicture';

type PromotionCardProps<Picture extends string> = {
  template: Pick<PromotionCardTemplateRecord<never, Picture>, 'image' | 'tint'>;
  /** The pictures that the template names. */
  pictures: Record<Picture, number>;
  /** A picture of the organisers' own, which takes the place of the others. */
  preview?: string;
  side: number;
  /** Of the file that is shared. */
  name: string;
  /** Shows where the background lets it through. */
  below?: ReactNode;
  children: ReactNode;
};

const SHARED_SIZE = {width: 1500, height: 1500};

/** A ready-made square card. Its elements are the children. */
export function PromotionCard<Picture extends string>({
  template,
  pictures,
  preview,
  side,
  name,
  below,
  children,
}: PromotionCardProps<Picture>) {
  const theme = colorWithOpacity(SKColors.theme);
  return (
    <ShareablePicture
      name={name}
      size={SHARED_SIZE}
      style={{width: side, height: side}}
      frameStyle={CommonStyles.paddingAverage}
    >
      {/* The places of the elements fit the background, whichever way the language runs. */}
      <View style={styles.card}>
        {below}
        {preview?.trim() ? (
          <AppImage
            source={NetworkAPI.getImagePath(preview, 100)}
            resizeMode="stretch"
            showPlaceholder={false}
            noRetry
            style={StyleSheet.absoluteFill}
          />
        ) : (
          template.image.map((key, place) => (
            <AppImage
              key={key}
              source={pictures[key]}
              isAsset
              resizeMode="stretch"
              tintColor={place === (template.tint ?? 0) ? theme : undefined}
              style={StyleSheet.absoluteFill}
            />
          ))
        )}
        {children}
      </View>
    </ShareablePicture>
  );
}

const styles = StyleSheet.create({card: {flex: 1, direction: 'ltr'}});
