/*
 * Draws a card designed by the organisers, with its placeholders replaced by data from sources.
 * DesignedLayers is given the layers and three functions that find the text, picture or code of a
 * layer. The names of the layers decide which data goes where.
 */
import {useWindowDimensions} from 'react-native';

import {NetworkAPI} from '@/core/http/NetworkAPI';
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {SKMargin} from '@/core/theme/sizes';
import {DesignedLayers} from '@/ui/designer/DesignedLayers';
import {fitCanvas} from '@/ui/designer/layerGeometry';
import {type CardDesign} from '../loadDesignerTemplates';
import {type CardSources, resolveLayerText} from '../resolveLayerText';
import {ShareablePicture} from './ShareablePicture';

/**
 * Layer names that stand for a picture of the event, the user or a company. A missing source gives
 * undefined instead of an error.
 */
const pictures: Partial<Record<string, (sources: CardSources) => string | null | undefined>> = {
  '#event_logo': ({event}) => event?.imgpaths.icon,
  '#profil_logo': ({user}) => user?.profileurl,
  '#spk_profileimage': ({speaker}) => speaker?.profileimage,
  '#exh_profileimage': ({exhibitor}) => exhibitor?.profileimage,
  '#exh_bannerimage': ({exhibitor}) => exhibitor?.bannerimage,
  '#spn_logoimgpath': ({sponsor}) => sponsor?.logoimgpath,
  '#spn_bannerimage': ({sponsor}) => sponsor?.bannerimage,
};

/**
 * A listed name takes its picture from the sources, even if that gives nothing; other layers use
 * their own imageValue. Object.hasOwn keeps a name such as "toString" from finding an inherited
 * function.
 */
function pictureOf({name = '', imageValue}: DesignerElementRecord, sources: CardSources): string | undefined {
  const own = Object.hasOwn(pictures, name) ? pictures[name] : undefined;
  return NetworkAPI.getImagePath(own ? own(sources) : imageValue, 100)?.uri;
}

function codeOf({name}: DesignerElementRecord, {user}: CardSources): string | undefined {
  if (name === '#qr_code') return user?.userqrstring;
  return name === '#external_qr_code' ? user?.externalqr : undefined;
}

/** One of the organisers' cards with the user's own data, to be shared. */
export function DesignedCard({design, sources}: {design: CardDesign; sources: CardSources}) {
  const {width, height} = useWindowDimensions();
  // Takes off the padding of DesignedCards, m12 on either side, so the card fits between them.
  const canvas = fitCanvas(design, {width: width - SKMargin.m24, height});
  if (!canvas) return null;
  return (
    <ShareablePicture name="promote_attendee">
      <DesignedLayers
        layers={design.layers}
        canvas={canvas}
        fonts={design.fonts}
        textOf={layer => resolveLayerText(layer, sources, design)}
        pictureOf={layer => pictureOf(layer, sources)}
        codeOf={layer => codeOf(layer, sources)}
      />
    </ShareablePicture>
  );
}
