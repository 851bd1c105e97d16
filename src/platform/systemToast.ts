/*
 * Shows a short text as Android's own toast.
 */
import {ToastAndroid} from 'react-native';

import {type SystemToastModule} from './systemToast.types';

export const showSystemToast: SystemToastModule['showSystemToast'] = text =>
  ToastAndroid.show(text, ToastAndroid.SHORT);
