import {readStored} from '../files/readStored';
import {type Call} from '../http/Call';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {parsed} from './people';

/** A badge design with its pictures inside, as the kiosk wants it: it prints without further requests. */
export function withPictures(call: Call, design: Row<'badge_template'>): AnyRow {
  const layers = parsed<AnyRow[]>(design.template, []).map(layer => {
    const picture = typeof layer.imageValue === 'string' ? readStored(call.world, layer.imageValue) : undefined;
    return picture ? {...layer, imageValue: Buffer.from(picture).toString('base64')} : layer;
  });
  return {...design, template: JSON.stringify(layers)};
}
