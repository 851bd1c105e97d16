/*
 * Ties badge, kiosk and notification tables to staff roles, and shows design rows by their kind:
 * type must be 'badge' in badge_template, isbadge must be 0 in social_boosts.
 */
import {badgeFonts} from '../files/badgeFonts';
import {type AllRules} from '../tables/TableRules';

export const organiserRules: AllRules = {
  notification_scheduled: {visible: call => call.isAdmin},
  badge_template: {
    visible: (_call, design) => design.type === 'badge',
    replyExtras: call => badgeFonts(call.eventid),
  },
  badge_kiosksettings: {visible: call => call.isKioskStaff},
  badgeprinthistory: {
    visible: call => call.isKioskStaff,
    mayCreate: call => call.isKioskStaff,
  },
  social_boosts: {
    visible: (_call, design) => design.isbadge === 0,
    extras: (_call, {measurement}) => ({measurement}),
  },
};
