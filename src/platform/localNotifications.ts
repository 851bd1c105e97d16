import {type LocalNotificationsModule} from './localNotifications.types';

export declare const scheduleNotifications: LocalNotificationsModule['scheduleNotifications'];
export declare const removeNotifications: LocalNotificationsModule['removeNotifications'];
