/*
 * Works out the box for a quick link's picture from the width of its cell, then fills it.
 * `tilePicture` decides the branch: a string is the path of an event picture, which covers the box
 * and may be cropped, while a number is an asset of the app, shown whole.
 */
import {useContext} from 'react';
import {View} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type MenuTabRecord, type QuickLinkSettingsRecord} from '@/core/records/eventRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {ThemeContext} from '@/core/theme/ThemeContext';
import {AppImage} from '@/core/ui/AppImage';
import {tilePicture} from '../../quickLinkPicture';

type QLBGImageProps = {
  menu: MenuTabRecord;
  /** Of the tile's cell. */
  width: number;
  settings: QuickLinkSettingsRecord;
};

/** The picture that stands for a quick link in place of icon and name. */
export function QLBGImage({menu, width, settings}: QLBGImageProps) {
  const {isDarkMode} = useContext(ThemeContext);
  const {grid_size: size = 0, border} = settings;
  const picture = tilePicture(menu, isDarkMode, size);
  // What remains inside the tile: its margin is taken off on both sides, and a border costs 1 on
  // each.
  const inner = width - (border ? 2 : 0) - 2 * SKMargin.m4;
  // An inner width of 300 becomes 50 high for size 1, 100 for size 2 and 300, a square, for the
  // rest, including the default 0.
  const height = size === 1 ? inner / 6 : size === 2 ? inner / 3 : inner;
  return (
    <View
      style={[
        CommonStyles.flexCenter,
        CommonStyles.hideOverflow,
        CommonStyles.borderRadiusStandard,
        {width: inner, height},
        BackgroundColor(),
      ]}
    >
      {typeof picture === 'string' ? (
        <GridItem path={picture} width={inner} height={height} />
      ) : (
        // A wide tile is less high than the picture.
        <IconItem picture={picture} size={height < inner ? height : width} />
      )}
    </View>
  );
}

/** A picture of the event fills the tile. */
function GridItem({path, width, height}: {path: string; width: number; height: number}) {
  return <AppImage source={NetworkAPI.getImagePath(path, 70)} resizeMode="cover" isStatic style={{width, height}} />;
}

/**
 * Without a picture the box stays empty but keeps its measures, so the tile doesn't collapse.
 */
function IconItem({picture, size}: {picture?: number; size: number}) {
  if (picture === undefined) return null;
  return <AppImage source={picture} isAsset resizeMode="contain" style={{width: size, height: size}} />;
}
