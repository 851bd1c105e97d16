/** A card or badge that the organisers have designed. */
export type DesignerTemplateRecord = {
  id: number;
  /** The user category that it is made for. */
  groupid: number;
  /** Width and height joined by "#". */
  canvas_size?: string;
  /** "cm" or "inch". */
  measurement?: string;
  /** JSON text of the layers. */
  layoutjson: string;
};

/** A layer of a design. Places and sizes are in designer units, of which 192 make an inch. */
export type DesignerElementRecord = {
  id: string | number;
  /** What the app fills in, such as "#full_name"; for other layers a text itself. */
  name?: string;
  /** "div" and "input" hold text, "zoominout" a QR code. */
  htmlType: 'image' | 'div' | 'input' | 'zoominout' | 'shape' | (string & {});
  x: number;
  y: number;
  hidden?: boolean;
  /** 1 lies on top; without a number a layer lies below all that have one. */
  displayOrder?: number;
  style: DesignerStyle;
  /** Corners of a picture. */
  radius?: number | string;
  imageValue?: string;
  iscustom?: boolean;
  /** Own words, with the name of an answer between "{{" and "}}". */
  textValue?: string;
  /** The text may shrink to fit its box. */
  fitcontent?: boolean;
  shapeType?: string;
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
  opacity?: number;
};

/** Also holds further properties of a text's style, under the names that they have there. */
export type DesignerStyle = {
  width?: number | string;
  height?: number | string;
  fontSize?: number | string;
  borderRadius?: number | string;
  fontFamily?: string;
  fontWeight?: string | number;
  /** A font file for this layer. */
  ttf_url?: string;
  textDecoration?: string;
  color?: string;
  backgroundColor?: string;
  [property: string]: unknown;
};
