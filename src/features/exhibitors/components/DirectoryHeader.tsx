/*
 * Puts together what scrolls above a directory: the row of buttons, the search field and, when
 * there are recommended ids, a strip of cards on a tinted backdrop. It holds no state; the search
 * text and the chosen view come from the caller, and changes go back through callbacks. Props it
 * does not use itself pass on to ExhibitorListHeader, so a new prop of that header needs no change
 * here.
 */
import {type ReactElement} from 'react';
import {View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {CardStrip} from '@/features/common/components/CardStrip';
import {StripHeading} from '@/features/common/components/StripHeading';
import {AppSearchBar} from '@/ui/pickers/AppSearchBar';
import {type Recommended} from '../useRecommended';
import {ExhibitorListHeader, type ExhibitorListHeaderProps} from './ExhibitorListHeader';

type DirectoryHeaderProps = ExhibitorListHeaderProps & {
  /** The directory's name. */
  title: string;
  placeholder: string;
  searched: string;
  onSearch: (text: string) => void;
  /** For the strip below the field. */
  recommended?: Recommended;
  /**
   * Gets only an id, so the caller decides which kind of card stands in the strip.
   */
  renderFeatured: (id: number) => ReactElement;
};

/** Above a directory: its views and filter, its search, and those whom the host or the back end puts first. */
export function DirectoryHeader({
  title,
  placeholder,
  searched,
  onSearch,
  recommended,
  renderFeatured,
  ...buttons
}: DirectoryHeaderProps) {
  // Without a recommendation the defaults give an empty list, and the strip, its heading and its
  // backdrop are all left out.
  const {ids = [], isFeatured = false, isAwaited} = recommended ?? {};
  const hasStrip = ids.length > 0;
  // In line with the cards below.
  const marginHorizontal = buttons.selectedIndex === 1 ? SKMargin.m12 : SKMargin.m8;
  // The extra space below belongs to the strip; without one the style is false, which React Native
  // ignores.
  return (
    <View style={hasStrip && {marginBottom: 30}}>
      {hasStrip && (
        <AppImage
          source={images.recommended}
          isAsset
          resizeMode="stretch"
          tintColor={colorWithOpacity(SKColors.theme)}
          style={[CommonStyles.absoluteTop, CommonStyles.imgRecommended]}
        />
      )}
      <ExhibitorListHeader {...buttons} />
      <AppSearchBar
        placeholder={placeholder}
        defaultValue={searched}
        onSearch={onSearch}
        style={{marginHorizontal, marginTop: 0}}
      />
      {hasStrip && (
        <>
          <StripHeading title={title} isFeatured={isFeatured} style={{marginHorizontal}} />
          <CardStrip ids={ids} isAwaited={isAwaited} renderCard={renderFeatured} margin={marginHorizontal} />
        </>
      )}
    </View>
  );
}
