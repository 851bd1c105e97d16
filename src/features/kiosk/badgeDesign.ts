import {Common} from '@/core/common/Common';
import {isRecord, parseJson} from '@/core/common/parseJson';
import {type BadgePageSize} from '@/core/records/badgeRecords';
import {type BadgeTemplateRecord} from '@/core/records/contentRecords';
import {type DesignerElementRecord} from '@/core/records/designRecords';

/** The design for the attendee's primary category, else the default one, else the first. */
export function chooseDesign(
  designs: readonly BadgeTemplateRecord[],
  usercategory: string | null | undefined,
): BadgeTemplateRecord | undefined {
  const [primary] = (usercategory ?? '').split(',');
  const isForThem = (design: BadgeTemplateRecord) =>
    Boolean(primary.trim() && design.usercategory) && Common.hasCommonValue(design.usercategory ?? '', primary);
  return designs.find(isForThem) ?? designs.find(({isdefault}) => Number(isdefault) === 1) ?? designs[0];
}

const CM = 2.54;
const CM_PIXELS = 37.795275591;

/** Of a badge that has no unit, this reads inches; its canvas on the screen reads centimetres. Printers go by this. */
export function badgePageSize(
  {badge_size, measurement}: Pick<BadgeTemplateRecord, 'badge_size' | 'measurement'>,
  dpi: number,
): BadgePageSize {
  const [width = 0, height = 0] = (badge_size ?? '').split('#').map(parseFloat);
  const isMetric = measurement === 'cm';
  const pixels = (side: number) => side * (isMetric ? 1 : CM) * CM_PIXELS;
  const dots = (side: number) => (side / (isMetric ? CM : 1)) * dpi;
  return {
    pageWidth: pixels(width),
    pageHeight: pixels(height),
    zebraPageWidth: dots(width),
    zebraPageHeight: dots(height),
  };
}

/** The layers of a design. One that can't be read must not take the others away. */
export function layersOf(template: string): DesignerElementRecord[] {
  const layers = parseJson<DesignerElementRecord[]>(template);
  if (!Array.isArray(layers)) return [];
  return layers.filter(isRecord).map(layer => ({...layer, style: layer.style ?? {}}));
}

/** The font that a text layer names, as its files are called. */
export function fontOf({htmlType, hidden, style}: DesignerElementRecord) {
  if (hidden || (htmlType !== 'input' && htmlType !== 'div') || !style.fontFamily) return undefined;
  const weight = style.fontWeight === 'bold' ? 'Bold' : 'Normal';
  const cut = weight + (style.fontStyle === 'italic' ? 'Italic' : '');
  const name = `${style.fontFamily}-${cut}`;
  return {name, family: style.fontFamily + cut, file: name.toLowerCase().replaceAll(' ', '_')};
}
