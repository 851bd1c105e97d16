/*
 * Shows a small pill with a coin and the points won, which springs up near the bottom edge and
 * vanishes after a moment. Callers use a static method, which passes the challenge to the mounted
 * instance; that instance keeps it in its state for as long as the pill shows. One timer and one
 * animated offset serve every showing, so a new one restarts both.
 */
import {Component} from 'react';
import {Animated, StyleSheet, View} from 'react-native';

import {EVENT_CONSTANTS} from '@/core/constants/appConstants';
import {LanguageText} from '@/core/language/LanguageText';
import {type GamificationChallengeRecord} from '@/core/records/contentRecords';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageWidthHeight, SKFontSize, SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, colorWithOpacity, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {SKTextLabel} from '@/core/ui/SKTextLabel';
import {nativeDriver} from '@/platform/animation';
import {MRVCustomModule} from '@/state/native/MRVCustomModule';
import {store} from '@/state/store';

type State = {challenge?: GamificationChallengeRecord; points?: number};

/**
 * In milliseconds, counted from the call and not from the end of the spring.
 */
const SHOWN_FOR = 1000;
/**
 * How far below its resting place the pill starts.
 */
const RISE = 50;

/** The pill that tells of won points. The root mounts it once, above the navigation. */
export class GamificationPointsPopup extends Component<object, State> {
  /**
   * Set while an instance is mounted, which is how the static method reaches it.
   */
  private static shared: GamificationPointsPopup | null = null;

  static showGamification(challenge: GamificationChallengeRecord, points?: number): void {
    // With nothing mounted no pill appears, but the sound below can still play.
    GamificationPointsPopup.shared?.show(challenge, points);
    const settings = store.getState().appEvent.eventInfo?.settings?.custom_settings;
    if (settings?.gamification_sound_enabled) MRVCustomModule.playBonusSound();
  }

  state: State = {};

  private readonly offset = new Animated.Value(RISE);
  private timer: ReturnType<typeof setTimeout> | undefined;

  componentDidMount() {
    GamificationPointsPopup.shared = this;
  }

  componentWillUnmount() {
    // Otherwise the timer would set state on an unmounted component.
    clearTimeout(this.timer);
    this.offset.stopAnimation();
    // If another instance has mounted in the meantime, the reference is its own and must stay.
    if (GamificationPointsPopup.shared === this) GamificationPointsPopup.shared = null;
  }

  private show(challenge: GamificationChallengeRecord, points?: number): void {
    // A pill shown 700 ms after another would otherwise be hidden by the first timer, after only
    // 300 ms.
    clearTimeout(this.timer);
    this.setState({challenge, points});
    // Setting the value also stops a spring that is still running, so each showing rises from the
    // start.
    this.offset.setValue(RISE);
    Animated.spring(this.offset, {toValue: 0, bounciness: 20, speed: 20, useNativeDriver: nativeDriver}).start();
    this.timer = setTimeout(() => this.setState({challenge: undefined}), SHOWN_FOR);
  }

  render() {
    const {challenge, points} = this.state;
    // The challenge alone decides whether the pill shows; the points left in the state are
    // overwritten by the next showing.
    if (!challenge) return null;
    return (
      <View pointerEvents="none" style={[CommonStyles.absoluteBottom, CommonStyles.alignCenter, styles.place]}>
        <Animated.View
          accessibilityLiveRegion="polite"
          style={[
            CommonStyles.row,
            styles.pill,
            BackgroundColor(SKColors.orange50),
            BorderColor(SKColors.orange300),
            glow(),
            {transform: [{translateY: this.offset}]},
          ]}
        >
          <AppImage source={images.gamification.coin} isAsset style={[ImageWidthHeight(15, 15), styles.coin]} />
          <SKTextLabel
            text={`+${points ?? challenge.points ?? 0} ${LanguageText.dynamic.kPointsText}`}
            fontSize={SKFontSize.size12}
            color={EVENT_CONSTANTS.isDarkMode ? SKColors.grey50 : SKColors.grey700}
          />
        </Animated.View>
      </View>
    );
  }
}

const glow = () => ({boxShadow: `0 0 8px ${colorWithOpacity(SKColors.orange300)}`});

const styles = StyleSheet.create({
  place: {bottom: 120},
  pill: {
    height: 30,
    borderRadius: 15,
    borderWidth: 1,
    paddingHorizontal: 12,
  },
  coin: {marginEnd: SKMargin.m4},
});
