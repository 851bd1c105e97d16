/*
 * Uses React Native's codegen parsers to turn typed specs into descriptions of views and modules.
 * Views are read from all matching files at once; for modules only an index from name to path is
 * built, and a file is parsed when its module is asked for. Both ways lead the parser's
 * annotations through the same mutually recursive functions, valueOf and parameterOf, with the
 * aliases of the file passed along for modules and none for views.
 */
import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {createRequire} from 'node:module';
import {join} from 'node:path';

import {
  type FunctionSource,
  type ModuleSource,
  type ParameterSource,
  type PropertySources,
  type ValueSource,
} from './nativeSource.types';

/*
 * Modules of React Native and of packages for it are described by typed files, from which the Android build makes the
 * code that takes the calls. This reads the same files with the same tool.
 */

interface Annotation {
  /**
   * The type tells which of the other fields are filled; one shape serves for the different kinds
   * of node.
   */
  type: string;
  elementType?: Annotation;
  typeAnnotation?: Annotation;
  name?: string;
  properties?: Member[];
  params?: Member[];
  returnTypeAnnotation?: Annotation;
  options?: (string | number)[];
}

interface Member {
  name: string;
  optional: boolean;
  typeAnnotation: Annotation;
}

interface Schema {
  modules: Record<
    string,
    {
      moduleName?: string;
      aliasMap?: Record<string, Annotation>;
      spec?: {methods: Member[]; eventEmitters: {name: string}[]};
      components?: Record<string, {props: Member[]}>;
    }
  >;
}

interface Parser {
  parseFile(path: string): Schema;
}

type Aliases = Record<string, Annotation>;

const KINDS: Record<string, ValueSource['kind'] & ('string' | 'number' | 'boolean' | 'function')> = {
  StringTypeAnnotation: 'string',
  StringLiteralTypeAnnotation: 'string',
  NumberTypeAnnotation: 'number',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  BooleanTypeAnnotation: 'boolean',
  FunctionTypeAnnotation: 'function',
};

function valueOf(annotation: Annotation, aliases: Aliases): ValueSource {
  const {type, elementType, properties, options} = annotation;
  if (type in KINDS) return {kind: KINDS[type]};
  // Whatever the annotation's type, a list of options makes it a choice, unless KINDS has already
  // settled it.
  if (options) return {kind: 'choice', values: options};
  if (type === 'ArrayTypeAnnotation') {
    return {kind: 'list', of: elementType ? valueOf(elementType, aliases) : {kind: 'any'}};
  }
  // An alias is followed to what it names; one that the file doesn't define falls through to any.
  if (type === 'TypeAliasTypeAnnotation' && annotation.name && aliases[annotation.name]) {
    return valueOf(aliases[annotation.name], aliases);
  }
  if (type === 'ObjectTypeAnnotation' && properties) {
    return {
      kind: 'object',
      members: Object.fromEntries(properties.map(member => [member.name, parameterOf(member, aliases)])),
    };
  }
  return type === 'GenericObjectTypeAnnotation' ? {kind: 'object'} : {kind: 'any'};
}

/**
 * Both title?: string and title: ?string become an optional string: the nullable wrapper is taken
 * off, and either mark is enough.
 */
function parameterOf({optional, typeAnnotation}: Member, aliases: Aliases): ParameterSource {
  const isNullable = typeAnnotation.type === 'NullableTypeAnnotation';
  const annotation = isNullable && typeAnnotation.typeAnnotation ? typeAnnotation.typeAnnotation : typeAnnotation;
  return {value: valueOf(annotation, aliases), isOptional: optional || isNullable};
}

/**
 * A method can itself be nullable, and its parameters then lie beneath that wrapper. Only a
 * Promise as return type makes it asynchronous.
 */
function functionOf({typeAnnotation}: Member, aliases: Aliases): FunctionSource {
  const annotation = typeAnnotation.type === 'NullableTypeAnnotation' ? typeAnnotation.typeAnnotation : typeAnnotation;
  return {
    parameters: (annotation?.params ?? []).map(parameter => parameterOf(parameter, aliases)),
    isAsync: annotation?.returnTypeAnnotation?.type === 'PromiseTypeAnnotation',
  };
}

function sourcesOf(folder: string, names: RegExp): string[] {
  const sources = join(folder, 'src');
  // A package without a src folder has no specs to read.
  if (!existsSync(sources)) return [];
  return readdirSync(sources, {recursive: true, encoding: 'utf8'})
    .filter(path => names.test(path))
    .map(path => join(sources, path));
}

function parserOf(language: 'typescript' | 'flow', name: string): Parser {
  // Resolving from React Native's own folder finds the codegen that it depends on, even where the
  // project can't reach it directly.
  const fromReactNative = createRequire(require.resolve('react-native/package.json'));
  const module = fromReactNative(`@react-native/codegen/lib/parsers/${language}/parser`) as Record<
    string,
    new () => Parser
  >;
  return new module[name]();
}

/** The properties that the packages' views take, by the views' names. */
export function readPackageViews(packages: string[]): Record<string, PropertySources> {
  // Only TypeScript files are searched here, so one parser is enough.
  const typeScript = parserOf('typescript', 'TypeScriptParser');
  return Object.fromEntries(
    packages
      .flatMap(folder => sourcesOf(folder, /\.ts$/))
      .filter(path => /codegenNativeComponent</.test(readFileSync(path, 'utf8')))
      .flatMap(path => Object.values(typeScript.parseFile(path).modules))
      .flatMap(({components = {}}) => Object.entries(components))
      .map(([name, {props}]) => [
        name,
        Object.fromEntries(props.map(member => [member.name, {...parameterOf(member, {}), isOptional: true}])),
      ]),
  );
}

/** Finds a module's description by the name under which the app asks for it; `packages` are folders. */
export function specReader(packages: string[]): (name: string) => ModuleSource | undefined {
  const typeScript = parserOf('typescript', 'TypeScriptParser');
  const flow = parserOf('flow', 'FlowParser');
  const places = new Map<string, string>();
  // NativeFoo.ts and NativeFoo.js match, NativeFooIOS.js doesn't.
  for (const path of packages.flatMap(folder => sourcesOf(folder, /(^|\/)Native\w+(?<!IOS)\.[jt]s$/))) {
    const names = readFileSync(path, 'utf8').matchAll(/TurboModuleRegistry\.get(?:Enforcing)?<\w+>\(\s*['"](\w+)['"]/g);
    // If two files ask for the same name, the later one is kept.
    for (const [, name] of names) places.set(name, path);
  }
  return name => {
    const path = places.get(name);
    if (!path) return undefined;
    // TypeScript and Flow files need different parsers, which the ending decides.
    const {modules} = (path.endsWith('.ts') ? typeScript : flow).parseFile(path);
    // Only the first module of the file's schema is used.
    const [{aliasMap = {}, spec}] = Object.values(modules);
    // An event emitter is offered as a function that takes the listener.
    const listen: FunctionSource = {parameters: [{value: {kind: 'function'}, isOptional: false}], isAsync: false};
    return {
      functions: Object.fromEntries([
        ...(spec?.methods ?? []).map(method => [method.name, functionOf(method, aliasMap)] as const),
        ...(spec?.eventEmitters ?? []).map(({name: event}) => [event, listen] as const),
      ]),
      values: [],
      classes: {},
      views: {},
      allowsFewer: false,
    };
  };
}
