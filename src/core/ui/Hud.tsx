/*
 * Draws a dimmed layer with a spinner and an optional title while the app is busy. The static
 * calls reach the mounted instance through one shared reference and set its state, which alone
 * decides what is drawn. With no instance mounted they do nothing.
 */
import {Component} from 'react';
import {StyleSheet, View} from 'react-native';

import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKFontSize} from '@/core/theme/sizes';
import {SKColors} from '@/core/theme/SKColors';
import {SKTextLabel} from './SKTextLabel';
import {Spinner} from './Spinner';

const DIM = 0.2;

type HudProps = {showAsIndicator?: boolean; title?: string; opacity?: number};
type HudState = {showHud: boolean; title: string; opacity: number};

/** The busy layer over the whole app. The root mounts it once; it keeps no count of who showed it. */
export class Hud extends Component<HudProps, HudState> {
  private static shared: Hud | null = null;

  /**
   * Replaces title and opacity as a whole: a second call without a title clears the one that the
   * first call set.
   */
  static showHud(title = '', opacity = DIM): void {
    Hud.shared?.setState({showHud: true, title, opacity});
  }

  static hideHud(): void {
    Hud.shared?.setState({showHud: false, title: '', opacity: DIM});
  }

  /**
   * The props only seed the state at mounting; a later change of them has no effect.
   */
  state: HudState = {
    showHud: this.props.showAsIndicator ?? false,
    title: this.props.title ?? '',
    opacity: this.props.opacity ?? DIM,
  };

  componentDidMount() {
    Hud.shared = this;
  }

  componentWillUnmount() {
    // A newer instance may already have registered itself, and its reference has to stay.
    if (Hud.shared === this) Hud.shared = null;
  }

  render() {
    const {showHud, title, opacity} = this.state;
    if (!showHud) return null;
    // With `box-only` the layer itself takes the touches, so they do not get through to the views
    // below.
    return (
      <View
        pointerEvents="box-only"
        accessibilityLiveRegion="polite"
        style={[StyleSheet.absoluteFill, CommonStyles.flexCenter, {backgroundColor: `rgba(0,0,0,${opacity})`}]}
      >
        <Spinner />
        {title !== '' && (
          <SKTextLabel
            text={title}
            fontType="medium"
            fontSize={SKFontSize.size18}
            color={SKColors.whiteNoChange}
            textAlign="center"
            style={[CommonStyles.marginTop8, CommonStyles.paddingHorizontal12]}
          />
        )}
      </View>
    );
  }
}
