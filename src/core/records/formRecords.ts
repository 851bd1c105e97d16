/** The kind of a field: `ui/form/fieldKinds.tsx` has those that every form knows. */
export type FormFieldKey = string;

export type FormFieldOptionRecord = {
  text: string | null;
  /** What the answer stores. */
  value: string;
  /** Comma-separated names of the fields that this option reveals. */
  displayfields?: string | null;
};

/** An entry of a products, deals or coupons field, by the ids of the group's fields. */
export type FormEntryRecord = Record<string, unknown>;

export type FormFieldValue = string | number | boolean | (string | number)[] | FormEntryRecord[] | null;

/** A field of a form that the back end defines, with its answer in `value`. */
export type FormFieldRecord = {
  key?: FormFieldKey;
  id?: string;
  name?: string;
  label?: string;
  description?: string;
  value?: FormFieldValue;
  /** The dial code of a phone field whose value has none. */
  defaultvalue?: string;
  required?: boolean;
  /** Other people see the answer. */
  isactive?: boolean;
  isreadonly?: boolean;
  /** The answer can't be changed once there is one. */
  locked?: boolean;
  hidden?: boolean;
  /** The dial code of a phone field can't be changed. */
  isrestricted?: boolean;
  /** -1 marks the app's own fields, -2 private files: neither goes into the stored answers. */
  taborder?: number;
  maxlen?: number | string;
  maxupload?: number | string;
  maxuploadsize?: number | string;
  maxentries?: number | string;
  filetype?: 'image' | 'video' | 'document' | 'audio' | (string & {});
  options?: FormFieldOptionRecord[] | null;
  conditions?: {condition?: string; conditionValue?: string} | null;
  /** The bounds of a date field: one date, or two joined by " - ". */
  setting?: {type?: 'before' | 'after' | 'between' | (string & {}); value?: string} | null;
  pickertype?: 'range' | (string & {});
  link?: string;
  groupfields?: FormFieldRecord[];
  sponsorcategory?: {membershiptype?: string; membershiptitle?: string; bgcolor?: string; textcolor?: string};
  /** Hidden because no chosen option reveals the field. */
  dependent?: boolean;
};

export type FormSettingsRecord = {
  formlayout?: 'singlepage' | 'sectionwise';
  profileimage_visibility?: 'hide' | 'mandatory' | (string & {});
};

/** A whole answered field list as JSON text. */
export type FormResponseRecord = string;

/** A form of the event; `formjson` is the list of its fields as JSON text. */
export type RatingFormRecord = {formid: number; formjson?: string};

/** A product as the answers of a profile form hold it. */
export type ProductEntryRecord = {
  productid?: number;
  producttitle?: string;
  productinfo?: string;
  productcategory?: string;
  productsubcategory?: string;
  productimage?: string;
  /** Several paths joined by "<#pi>". */
  productimages?: string;
};

/** A deal or a coupon of a company, as the answers of its profile form hold it. Validities are times in UTC. */
export type DealRecord = {
  /** Shown ahead of the kind's own validity. */
  validtill?: string;
  dealtitle?: string;
  dealabout?: string;
  dealvalidtill?: string;
  coupontitle?: string;
  couponabout?: string;
  couponvalidtill?: string;
  couponecode?: string;
};

export type ProductRecord = {
  id: number;
  title: string;
  description?: string;
  category?: string;
  subcategory?: string;
  image?: string;
  images: string[];
  price?: string | number;
  exhibitorid?: number | null;
  sponsorid?: number | null;
};
