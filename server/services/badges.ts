import {type Call} from '../http/Call';
import {type Services} from '../http/services';
import {ids} from '../domain/people';
import {type AnyRow} from '../tables/Table';

function myBadges(call: Call): AnyRow {
  const groups = ids(call.user.usercategory);
  const designs = call.db.social_boosts.filter(
    row => row.eventid === call.eventid && row.isbadge === 1 && groups.includes(row.groupid),
  );
  return {resource: designs.map(row => call.db.social_boosts.open(row))};
}

export const badgeServices: Services = {'GET get_common/myBadges': myBadges};
