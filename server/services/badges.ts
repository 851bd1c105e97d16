/*
 * Answers two requests about badges: which ones the caller's groups have, and the badge designs
 * themselves. The second is the ordinary table read, reworked only when the query has base64=1.
 */
import {ids, parsed} from '../domain/people';
import {readStored} from '../files/readStored';
import {type Call} from '../http/Call';
import {type Services} from '../http/services';
import {readRows} from '../tables/reads';
import {type AnyRow} from '../tables/Table';
import {TableAccess} from '../tables/TableAccess';

function myBadges(call: Call): AnyRow {
  const groups = ids(call.user.usercategory);
  const designs = call.db.social_boosts.filter(
    row => row.eventid === call.eventid && row.isbadge === 1 && groups.includes(row.groupid),
  );
  return {resource: designs.map(row => call.db.social_boosts.open(row))};
}

/** Badge designs; the kiosk wants their pictures inside, so that it prints without further requests. */
async function badgeDesigns(call: Call): Promise<AnyRow> {
  const reply = readRows(new TableAccess(call, 'badge_template'), call.query);
  if (call.query.base64 !== '1') return reply;
  const withPictures = async (design: AnyRow): Promise<AnyRow> => {
    const layers = parsed<AnyRow[]>(typeof design.template === 'string' ? design.template : null, []);
    for (const layer of layers) {
      // A layer whose picture isn't found in the store keeps its imageValue as it was.
      const picture = typeof layer.imageValue === 'string' ? await readStored(call.world, layer.imageValue) : undefined;
      if (picture) layer.imageValue = Buffer.from(picture).toString('base64');
    }
    // The layers go back into text, as the template came. A template that isn't text ends up as an
    // empty list.
    return {...design, template: JSON.stringify(layers)};
  };
  // Designs are worked on side by side, yet Promise.all keeps their order.
  return {...reply, resource: await Promise.all((reply.resource as AnyRow[]).map(withPictures))};
}

export const badgeServices: Services = {
  'GET insights/_table/badge_template': badgeDesigns,
  'GET get_common/myBadges': myBadges,
};
