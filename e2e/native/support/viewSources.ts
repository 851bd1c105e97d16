/*
 * Reads the source text of React Native's Android view managers and works out which properties the
 * named views accept and of what kind. readViews first loads the shared name constants, then turns
 * each manager file into a Manager record with regular expressions, and last joins each record
 * with those of its ancestors. The join waits until the whole folder has been read, since a parent
 * may come later than its child.
 */
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

import {type PropertySources, type ValueSource} from './nativeSource.types';

/*
 * A view's properties are taken by annotated methods, such as `@ReactProp(name = "title") fun setTitle(view, title:
 * String?)`. The system hands them over by force: a text where a number is expected ends the app.
 */

interface Manager {
  parent?: string;
  viewName?: string;
  properties: PropertySources;
}

const KINDS: Record<string, ValueSource['kind'] & ('string' | 'number' | 'boolean' | 'object')> = {
  ...{String: 'string', Boolean: 'boolean', boolean: 'boolean', ReadableMap: 'object'},
  ...{Int: 'number', Integer: 'number', int: 'number', Float: 'number', float: 'number'},
  ...{Double: 'number', double: 'number'},
};

/**
 * A type without an entry in KINDS, or an empty one where none could be read, becomes 'any'
 * instead of failing.
 */
const kindOf = (type: string): ValueSource =>
  type === 'ReadableArray' ? {kind: 'list', of: {kind: 'any'}} : {kind: KINDS[type] ?? 'any'};

function constantsOf(folder: string): Record<string, string> {
  const file = join(folder, 'com/facebook/react/uimanager/ViewProps.kt');
  const found = readFileSync(file, 'utf8').matchAll(/const val (\w+): String = "(\w+)"/g);
  return Object.fromEntries(Array.from(found, ([, name, value]) => [name, value]));
}

const PROPERTY = /@ReactProp\(([^)]*)\)\s*(?:@\w+(?:\([^)]*\))?\s*)*[\w\s]*?(?:fun|void)\s+\w+\(([^)]*)\)/g;

function managerOf(text: string, constants: Record<string, string>): Manager {
  const properties: PropertySources = {};
  // A quoted name loses its quotes, and a reference such as ViewProps.OPACITY is looked up by the
  // part after the dot. Anything else yields undefined, and a property without a name is skipped
  // below.
  const nameOf = (written = '') => (written.startsWith('"') ? written.slice(1, -1) : constants[written.split('.')[1]]);
  for (const [, annotation, list] of text.matchAll(PROPERTY)) {
    const name = nameOf(/name\s*=\s*("\w+"|[\w.]+)/.exec(annotation)?.[1]);
    // The first parameter is the view, so the value is the second.
    const last = list.split(',')[1]?.trim() ?? '';
    // "value: String?" in Kotlin, "@Nullable String value" in Java.
    const type = /:\s*(\w+)/.exec(last)?.[1] ?? /(\w+)\s+\w+$/.exec(last)?.[1] ?? '';
    // With a customType React Native converts the value before the setter gets it, so the declared
    // type does not tell what the app may pass.
    const isColor = annotation.includes('customType');
    if (name) properties[name] = {value: isColor ? {kind: 'any'} : kindOf(type), isOptional: true};
  }
  return {
    parent: /class \w+[\s\S]*?(?:\) :|extends|constructor[\s\S]*?:)\s*(\w+)</.exec(text)?.[1],
    viewName: nameOf(/REACT_CLASS\b[^=\n]*=\s*("\w+"|[\w.]+)/.exec(text)?.[1]),
    properties,
  };
}

/** The properties that the phone's own views take, by the views' names. */
export function readViews(reactNative: string): Record<string, PropertySources> {
  const folder = join(reactNative, 'ReactAndroid/src/main/java');
  const constants = constantsOf(folder);
  const managers: Record<string, Manager> = {};
  for (const path of readdirSync(folder, {recursive: true, encoding: 'utf8'})) {
    const [, name] = /(\w+Manager)\.(?:kt|java)$/.exec(path) ?? [];
    if (name) managers[name] = managerOf(readFileSync(join(folder, path), 'utf8'), constants);
  }
  // Own properties are spread last and win over inherited ones. Where the parent is not among the
  // managers, the climb ends with the properties of BaseViewManager.
  const allOf = ({parent, properties}: Manager): PropertySources => ({
    ...(parent && managers[parent] ? allOf(managers[parent]) : managers.BaseViewManager.properties),
    ...properties,
  });
  return Object.fromEntries(
    Object.values(managers)
      .filter(({viewName}) => viewName)
      .map(manager => [manager.viewName, allOf(manager)]),
  );
}
