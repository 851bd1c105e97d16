interface Values {
  integer: number;
  text: string;
  flag: boolean;
  texts: string[];
  record: Record<string, unknown>;
}

export type Kind = keyof Values;

/** With "?" the column may be empty. */
export type ColumnType = Kind | `${Kind}?`;

export interface Column {
  type: ColumnType;
  /** With the name of a second column, by which rows of the same value are ordered. */
  indexed?: true | string;
  /** Keeps what "contains" and the order need of texts with letters beyond a to z. */
  searched?: true;
  /** Follows another column, in small letters. */
  lowerCaseOf?: string;
  /** A secret of the back end's rows: the column stays empty. */
  neverStored?: true;
  /** What a new row gets when it brings no value; a function is asked for each row. */
  default?: string | number | boolean | (() => string | number);
}

export interface Schema {
  name: string;
  primaryKey?: string;
  properties: Readonly<Record<string, ColumnType | Column>>;
}

/** A kind of stored rows; hand the class itself to the database functions. */
export interface Model {
  readonly schema: Schema;
}

type ValueOf<Type> = Type extends Kind
  ? Values[Type]
  : Type extends `${infer Base extends Kind}?`
    ? Values[Base] | null
    : never;

/** A stored row as the database gives it: a plain copy with a member for every column, the empty ones too. */
export type RowOf<M extends Model> = {
  -readonly [Name in keyof M['schema']['properties']]: M['schema']['properties'][Name] extends {type: infer Type}
    ? ValueOf<Type>
    : ValueOf<M['schema']['properties'][Name]>;
};
