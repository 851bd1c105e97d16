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
