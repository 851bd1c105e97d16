import {Component} from 'react';
import {Animated, Easing, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {APP_CONFIGS} from '@/core/constants/appConstants';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, BorderColor, SKColors} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {nativeDriver} from '@/platform/animation';
import {SKIcon} from './SKIcon';
import {SKTextLabel} from './SKTextLabel';

export type ToastType = 'error' | 'success' | 'warning';

export type ToastRecord = {
  title: string;
  subtitle?: string;
  type?: ToastType;
  /** Runs once the toast has gone. */
  onCompletion?: () => void;
};

/** Where the card waits above the window. */
const ABOVE = -200;
/** The second tap of the double tap that brought a toast must not take it away unread. */
const DOUBLE_TAP_MS = 400;

const looks: Record<ToastType, {color: SKColors; icon: SKIconType}> = {
  success: {color: SKColors.green200, icon: SKIconType.tick},
  warning: {color: SKColors.orange300, icon: SKIconType.exclamationCircle},
  error: {color: SKColors.red200, icon: SKIconType.cross},
};

/** The app's short notice. The root mounts it once; a new toast takes the place of the one on screen. */
export class SKToastMsg extends Component<object, {toast: ToastRecord | null}> {
  private static shared: SKToastMsg | null = null;

  static showToast(toast: ToastRecord): void {
    SKToastMsg.shared?.ext_show(toast);
  }

  static hideToast(): void {
    SKToastMsg.shared?.hide();
  }

  /** The user touched the app somewhere. */
  static noteTouch(): void {
    const {shared} = SKToastMsg;
    if (shared && Date.now() - shared.shownAt > DOUBLE_TAP_MS) shared.hide();
  }

  state: {toast: ToastRecord | null} = {toast: null};

  private readonly offset = new Animated.Value(ABOVE);
  private timer: ReturnType<typeof setTimeout> | undefined;
  private shownAt = 0;
  /** The toast that is sliding out. */
  private leaving: ToastRecord | null = null;

  componentDidMount() {
    SKToastMsg.shared = this;
  }

  componentWillUnmount() {
    clearTimeout(this.timer);
    this.offset.stopAnimation();
    if (SKToastMsg.shared === this) SKToastMsg.shared = null;
  }

  ext_show(toast: ToastRecord): void {
    // A toast that was already on its way out has been read: what waits for its end still has to happen.
    this.finishLeaving();
    clearTimeout(this.timer);
    this.shownAt = Date.now();
    this.setState({toast}, () => {
      // Two toasts of one moment are drawn together, and each comes by here.
      clearTimeout(this.timer);
      this.offset.stopAnimation();
      this.offset.setValue(ABOVE);
      Animated.spring(this.offset, {toValue: 0, useNativeDriver: nativeDriver}).start();
      this.timer = setTimeout(this.hide, APP_CONFIGS.toastTimeout);
    });
  }

  private readonly hide = (): void => {
    const {toast} = this.state;
    clearTimeout(this.timer);
    if (!toast || this.leaving) return;
    this.leaving = toast;
    Animated.timing(this.offset, {
      toValue: ABOVE,
      duration: 500,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: nativeDriver,
    }).start(() => {
      if (this.leaving !== toast) return;
      this.setState({toast: null});
      this.finishLeaving();
    });
  };

  private finishLeaving(): void {
    const toast = this.leaving;
    this.leaving = null;
    toast?.onCompletion?.();
  }

  render() {
    const {toast} = this.state;
    if (!toast) return null;
    const {color, icon} = looks[toast.type ?? 'error'] ?? looks.error;
    return (
      // Beside the card, a touch also reaches what it was meant for.
      <SafeAreaView edges={['top']} style={StyleSheet.absoluteFill} pointerEvents="box-none">
        <Animated.View
          accessibilityRole="alert"
          accessibilityLiveRegion="assertive"
          style={[
            CommonStyles.row,
            CommonStyles.shadow,
            styles.card,
            BackgroundColor(color),
            {transform: [{translateY: this.offset}]},
          ]}
        >
          <View
            style={[CommonStyles.flexCenter, CommonStyles.adjacentGapLarge, styles.circle, BorderColor(SKColors.white)]}
          >
            <SKIcon icon={icon} color={SKColors.whiteNoChange} />
          </View>
          <View style={CommonStyles.flexOne}>
            <SKTextLabel text={toast.title} fontType="bold" color={SKColors.whiteNoChange} shouldParse />
            {!!toast.subtitle && <SKTextLabel text={toast.subtitle} color={SKColors.whiteNoChange} shouldParse />}
          </View>
        </Animated.View>
      </SafeAreaView>
    );
  }
}

const styles = StyleSheet.create({
  card: {margin: SKMargin.m16, marginTop: SKMargin.m32, padding: SKMargin.m12, borderRadius: 8},
  circle: {width: 32, height: 32, borderRadius: 16, borderWidth: 1},
});
