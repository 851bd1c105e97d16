/*
 * Sets up the front desk: kiosk settings and badge templates for two events, one printed badge,
 * and the check-ins of the main event. Badge layers are built in code and stored as JSON text. The
 * check-ins are worked out from the people already in the database, so they have to be seeded
 * after them, while the kiosk part reads nothing back.
 */
import {SERVER} from '../http/Call';
import {HARBOUR, image, PARTNERS, type Seed} from './Seed';

const text = {fontFamily: 'DM Sans', color: '#103040'};

interface BadgeWish {
  colour: string;
  picture: string;
}

/** Name, company, code, portrait and a picture of its own. */
function layers({colour, picture}: BadgeWish) {
  const layer = (id: string, name: string, htmlType: string, x: number, y: number, style: object, more = {}) => ({
    id,
    name,
    htmlType,
    x,
    y,
    hidden: false,
    style,
    ...more,
  });
  // The three squares of 180 share the row at y 300 without touching: they span 40 to 220, 260 to
  // 440 and 500 to 680. In l1 the wished colour comes after the shared text style and replaces its
  // colour, while l2 keeps the shared one.
  return JSON.stringify([
    layer(
      'l1',
      '#full_name',
      'div',
      40,
      60,
      {width: 660, height: 90, fontSize: 64, fontWeight: 'bold', ...text, color: colour},
      {displayOrder: 1, fitcontent: true},
    ),
    layer(
      'l2',
      '#company_name',
      'div',
      40,
      170,
      {width: 440, height: 50, fontSize: 36, ...text},
      {displayOrder: 2, fitcontent: true},
    ),
    layer('l3', '#qr_code', 'zoominout', 500, 300, {width: 180, height: 180}),
    layer('l4', '#profil_logo', 'image', 40, 300, {width: 180, height: 180}, {radius: 90}),
    layer('l5', 'rope', 'image', 260, 300, {width: 180, height: 180}, {imageValue: picture}),
  ]);
}

export function seedKiosk({db}: Seed): void {
  // Both kiosks share these values. What differs, the reprint setting and the registration link,
  // is set at each insert.
  const settings = {
    passcode: '1357',
    allow_checkin: 1,
    allow_edit_profile: 1,
    fold_at_top: 1,
    print_timeout: 10,
    print_next_timeout: 5,
    allow_registration: 1,
    print_after_registration: 1,
    search_by_tagname: 'company',
    scanner_width: 640,
    scanner_height: 480,
    bgcolor: '#E8F1F4',
    image_landscape: image('kiosk_l'),
    image_portrait: image('kiosk_p'),
    scan_position: '60,20',
    scan_button_color: '#0B6E8A',
    scan_text_color: '#FFFFFF',
    registration_position: '60,55',
    registration_button_color: '#C9A227',
    registration_text_color: '#000000',
  };
  db.badge_kiosksettings.insert({
    id: 6321,
    eventid: HARBOUR,
    ...settings,
    allowed_reprint: 1,
    registration_link: `${SERVER}pages/register/harbour`,
  });
  db.badge_kiosksettings.insert({
    id: 6322,
    eventid: PARTNERS,
    ...settings,
    allowed_reprint: 0,
    registration_link: `${SERVER}pages/register/partnerday`,
  });

  // Usercategory is a comma-separated list of category ids, so one template can serve several
  // groups.
  const badge = (id: number, eventid: number, usercategory: string, isdefault: number, wish: BadgeWish) =>
    db.badge_template.insert({
      id,
      eventid,
      type: 'badge',
      usercategory,
      isdefault,
      badge_size: '10#7',
      measurement: 'cm',
      template: layers(wish),
    });
  badge(6301, HARBOUR, '301,302', 1, {colour: '#103040', picture: image('badges/rope')});
  badge(6302, HARBOUR, '304', 0, {colour: '#0B6E8A', picture: image('badges/anchor')});
  badge(6303, PARTNERS, '311', 1, {colour: '#7A3E9D', picture: image('badges/rope', PARTNERS)});
  badge(6304, PARTNERS, '312', 0, {colour: '#103040', picture: image('badges/anchor', PARTNERS)});
  db.badgeprinthistory.insert({
    id: 6341,
    eventid: HARBOUR,
    appuserid: 9211,
    kioskinfo: JSON.stringify({platform: 'android', devicename: 'Front desk'}),
  });
}

/** Who has come so far: most people by now, a few have left again. */
export function seedCheckIns(seed: Seed): void {
  const {db} = seed;
  const people = db.appuser.filter(
    person => person.eventid === HARBOUR && person.isactive === 1 && person.userwaitlistmode === 0,
  );
  people.forEach(({appuserid}, index) => {
    // One in four, at index 3, 7, 11 and so on, has not come.
    if (index % 4 === 3) return;
    // The arrival moves by 4 minutes with the index, from 260 minutes ago to 144 at index 29, and
    // then starts again at 260. Even the latest arrival lies before the 40 minutes used for
    // leaving, so nobody leaves before coming.
    const came = seed.ago(260 - (index % 30) * 4);
    const left = index % 13 === 5 ? seed.ago(40) : null;
    // Two rows a person: yesterday morning under scheduledateid 0, and the later arrival under
    // 2202, which is the one that can carry a checkout.
    db.checkins.insert({eventid: HARBOUR, appuserid, scheduledateid: 0, checkindatetime: seed.at(-1, '08:10')});
    db.checkins.insert({
      eventid: HARBOUR,
      appuserid,
      scheduledateid: 2202,
      checkindatetime: came,
      checkoutdatetime: left,
    });
  });
}
