/*
 * Places a picture in plan coordinates, leaving zoom and movement to its parent.
 */
import {StyleSheet} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {AppImage} from '@/core/ui/AppImage';
import {type PlanShape} from '../drawShape';

/** A picture that stands on a plan. */
export function PlanPicture({path, at: [left, top], angle, ...box}: NonNullable<PlanShape['picture']>) {
  return (
    <AppImage
      source={NetworkAPI.getFilePath(path)}
      resizeMode="cover"
      isStatic
      showPlaceholder={false}
      style={[styles.picture, box, {left, top, transform: [{rotate: `${angle}deg`}]}]}
    />
  );
}

/**
 * Turning about the top left corner keeps that corner at the given point whatever the angle.
 */
const styles = StyleSheet.create({picture: {position: 'absolute', transformOrigin: 'top left'}});
