import {type Call} from '../http/Call';
import {type Services} from '../http/services';
import {readStored} from '../files/readStored';
import {ids, parsed} from '../people';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';

/** A badge design with its pictures inside, as the kiosk wants it: it prints without further requests. */
export function withPictures(call: Call, design: Row<'badge_template'>): AnyRow {
  const layers = parsed<AnyRow[]>(design.template, []).map(layer => {
    const picture = typeof layer.imageValue === 'string' ? readStored(call.world, layer.imageValue) : undefined;
    return picture ? {...layer, imageValue: Buffer.from(picture).toString('base64')} : layer;
  });
  return {...design, template: JSON.stringify(layers)};
}

function myBadges(call: Call): AnyRow {
  const groups = ids(call.user.usercategory);
  const designs = call.db.social_boosts.filter(
    row => row.eventid === call.eventid && row.isbadge === 1 && groups.includes(row.groupid),
  );
  return {resource: designs.map(row => call.db.social_boosts.open(row))};
}

export const badgeServices: Services = {'GET get_common/myBadges': myBadges};
