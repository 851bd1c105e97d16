/** What a native module takes and offers, as the source of its package says. */
export type ValueSource =
  | {kind: 'any' | 'string' | 'number' | 'boolean' | 'function' | 'address'}
  | {kind: 'list'; of: ValueSource}
  | {kind: 'choice'; values: (string | number)[]}
  /** Without members it takes every object. */
  | {kind: 'object'; members?: Record<string, ParameterSource>};

export interface ParameterSource {
  value: ValueSource;
  isOptional: boolean;
}

/** What a view takes, by the names of its properties. */
export type PropertySources = Record<string, ParameterSource>;

export interface FunctionSource {
  parameters: ParameterSource[];
  isAsync: boolean;
}

export interface ClassSource {
  /** What its constructor takes. */
  construct?: FunctionSource;
  functions: Record<string, FunctionSource>;
  values: string[];
  /** Whether it gathers values at run time, which no source names. */
  hasMore?: boolean;
}

export interface ViewSource {
  /** Each takes its value as its only parameter. */
  properties: Record<string, FunctionSource>;
  events: string[];
  functions: Record<string, FunctionSource>;
}

export interface ModuleSource extends ClassSource {
  classes: Record<string, ClassSource>;
  views: Record<string, ViewSource>;
  /** Whether trailing arguments may be left out. */
  allowsFewer: boolean;
}
