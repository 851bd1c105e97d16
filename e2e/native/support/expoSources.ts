/*
 * Turns the Kotlin text of packages into module descriptions by matching patterns and brackets,
 * with no real parser. A folder's sources become one cleaned string, in which each module
 * definition is cut into statements: a word with its parentheses and its block. Functions, classes
 * and views are built from those statements, and the types of their parameters are looked up in
 * the same string, so a type declared in another package ends as any. The bracket counting relies
 * on the cleaning, which must come first.
 */
import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';

import {
  type ClassSource,
  type FunctionSource,
  type ModuleSource,
  type ParameterSource,
  type ValueSource,
  type ViewSource,
} from './nativeSource.types';

/*
 * Expo's modules describe themselves in Kotlin: `AsyncFunction("name") { path: String, options: Options? -> … }`. This
 * reads those descriptions, so that a stand-in takes and offers what the phone's own module does.
 */

interface Statement {
  word: string;
  /** The text between its parentheses. */
  names: string;
  block: string;
}

const CLOSING: Record<string, string> = {'(': ')', '{': '}', '<': '>'};

/** The text between the bracket at `start` and its partner. */
function inside(text: string, start: number): string {
  const open = text[start];
  const close = CLOSING[open];
  // Only the kind of bracket found at the start is counted, so for (a: List<Int>) the angle
  // brackets play no part. Without a partner the rest of the text is returned.
  let depth = 0;
  for (let place = start; place < text.length; place++) {
    // An arrow closes nothing.
    if (text[place] === open) depth++;
    else if (text[place] === close && text[place - 1] !== '-' && --depth === 0) return text.slice(start + 1, place);
  }
  return text.slice(start + 1);
}

const WORDS =
  /\b(Name|Function|AsyncFunction|StaticFunction|StaticAsyncFunction|Property|Constants?|Class|View|Constructor|Events|Prop)\b/g;

/**
 * Finds the statements of one level: after each find the search goes on behind its block, so the
 * functions of a Class are not taken for the module's own.
 */
function statementsOf(text: string): Statement[] {
  const found: Statement[] = [];
  const words = new RegExp(WORDS);
  for (let match = words.exec(text); match; match = words.exec(text)) {
    let place = words.lastIndex;
    // Type arguments can stand before the parentheses, as in Function<Int>("size"); the 2 are the
    // brackets themselves.
    if (text[place] === '<') place += inside(text, place).length + 2;
    const hasNames = text[place] === '(';
    const names = hasNames ? inside(text, place) : '';
    if (hasNames) place += names.length + 2;
    const start = /^\s*(Coroutine\s*)?\{/.exec(text.slice(place, place + 40));
    // A word with neither parentheses nor a block is a mere mention, such as part of an import,
    // and the search goes on right after it.
    if (!hasNames && !start) continue;
    const block = start ? inside(text, place + start[0].length - 1) : '';
    words.lastIndex = place + (start ? start[0].length + block.length : 0);
    found.push({word: match[1], names, block});
  }
  return found;
}

/**
 * Commas within brackets don't split: a: Map<String, Int>, b: Int gives two parts. Empty parts are
 * dropped, so a trailing comma adds none.
 */
function splitAtCommas(text: string): string[] {
  const parts = [''];
  let depth = 0;
  for (const letter of text) {
    if (letter in CLOSING) depth++;
    if (letter === ')' || letter === '}' || letter === '>') depth--;
    if (letter === ',' && depth === 0) parts.push('');
    else parts[parts.length - 1] += letter;
  }
  return parts.map(part => part.trim()).filter(Boolean);
}

const PLAIN: Record<string, ValueSource['kind'] & ('string' | 'number' | 'boolean' | 'address')> = {
  ...{String: 'string', Boolean: 'boolean', Uri: 'string', URI: 'address', URL: 'address'},
  ...{Int: 'number', Long: 'number', Float: 'number', Double: 'number', Number: 'number'},
};

/** The sources of one package. */
class KotlinPackage {
  readonly text: string;

  constructor(folder: string) {
    const files = readdirSync(folder, {recursive: true, encoding: 'utf8'}).filter(name => name.endsWith('.kt'));
    this.text = files
      .map(name => readFileSync(join(folder, name), 'utf8'))
      .join('\n')
      .replace(/\/\*[\s\S]*?\*\/|(?<![:"])\/\/.*/g, '')
      // Only names matter, and brackets in other texts would be counted.
      .replace(/"""[\s\S]*?"""|"(?:[^"\\\n]|\\.)*"/g, text => (/^"[\w.:-]*"$/.test(text) ? text : '""'));
  }

  /**
   * For path: String, options: Options?, promise: Promise this gives two parameters, the second
   * optional. A Promise is left out because Expo supplies it, and a name without a type counts as
   * Any.
   */
  parametersOf(list: string): ParameterSource[] {
    return splitAtCommas(list)
      .map(part => /^(?:\w+)\s*(?::\s*(.+))?$/s.exec(part)?.[1]?.trim() ?? 'Any')
      .filter(type => !/^Promise\b/.test(type))
      .map(type => ({value: this.valueOf(type), isOptional: type.endsWith('?')}));
  }

  private valueOf(written: string): ValueSource {
    const type = written.replace(/\?$/, '');
    if (type in PLAIN) return {kind: PLAIN[type]};
    const list = /^(?:List|Array)<(.+)>$/.exec(type);
    if (list) return {kind: 'list', of: this.valueOf(list[1])};
    if (/^(Map<|ReadableArguments$|ReadableMap$)/.test(type)) return {kind: 'object'};
    // The name is tried as an enum, then as a record; what is neither becomes any, which says
    // nothing about the value.
    return this.choiceOf(type) ?? this.recordOf(type) ?? {kind: 'any'};
  }

  /**
   * An entry offers its first argument or, without one, its own name: FAST("fast"), SLOW gives
   * fast and SLOW, and LOW(1) gives the number 1.
   */
  private choiceOf(type: string): ValueSource | undefined {
    const start = new RegExp(`enum class ${type}\\b[^{]*Enumerable[^{]*\\{`).exec(this.text);
    if (!start) return undefined;
    const body = inside(this.text, start.index + start[0].length - 1).split(';')[0];
    const values = splitAtCommas(body).map((entry): string | number | undefined => {
      const [, name, value] = /^(\w+)(?:\((.*)\))?/s.exec(entry) ?? [];
      const [, text, number] = /^\s*(?:"([\w.:-]*)"|(\d+))/.exec(value ?? `"${name}"`) ?? [];
      return text ?? (number === undefined ? undefined : Number(number));
    });
    // Some are written as constants of the system.
    return values.includes(undefined)
      ? {kind: 'any'}
      : {kind: 'choice', values: values.filter(value => value !== undefined)};
  }

  private recordOf(type: string): ValueSource | undefined {
    const start = new RegExp(`class ${type}\\b\\s*(?=[({:])`).exec(this.text);
    if (!start) return undefined;
    const place = start.index + start[0].length;
    const head = this.text[place] === '(' ? inside(this.text, place) : '';
    const rest = this.text.slice(place + (head ? head.length + 2 : 0));
    const above = /^\s*:([^{\n]*)(\{)?/.exec(rest);
    if (!above || !/\bRecord\b/.test(above[1])) return undefined;
    const body = above[2] ? inside(rest, above[0].length - 1) : '';
    const members: Record<string, ParameterSource> = {};
    const fields =
      /@Field(?:\((?:key\s*=\s*)?"(\w+)"\))?\s*(?:@\w+(?:\([^)]*\))?\s*)*(?:\w+ )*va[lr] (\w+)\s*:\s*([\w.]+(?:<[^=\n]*>)?\??)/g;
    for (const [, key, name, valueType] of `${head}\n${body}`.matchAll(fields)) {
      members[key ?? name] = {value: this.valueOf(valueType), isOptional: true};
    }
    return {kind: 'object', members};
  }

  /** The parameters of a block, or those of the method that stands in its place. */
  functionOf({word, names, block}: Statement, owner?: string): FunctionSource {
    // A statement can name a method instead of having a block, as in Function("stop", this::stop).
    // Foo::class is removed first, or class would be taken for the method.
    const method = /::(\w+)/.exec(names.replace(/\w+::class/, ''))?.[1];
    const [head, ...rest] = block.split('->');
    // The text before the first arrow is a parameter list only if it holds nothing but names and
    // types. In a block such as when (x) { 1 -> 2 } the parentheses show that the arrow belongs to
    // the body.
    const isList = rest.length > 0 && /^[\w.<>?,:\s]*$/.test(head);
    const written = method
      ? new RegExp(`fun ${method}\\(([^)]*)\\)`).exec(this.text)?.[1].replace(/\s*=\s*[^,]+/g, '')
      : isList && head;
    const parts = splitAtCommas(written || '');
    // The first parameter of a class's function is the object itself.
    if (owner && parts.length && new RegExp(`^\\w+(\\s*:\\s*${owner})?$`).test(parts[0])) parts.shift();
    return {parameters: this.parametersOf(parts.join(',')), isAsync: word.includes('Async')};
  }

  private membersOf(statements: Statement[], owner?: string): ClassSource {
    const members: ClassSource = {functions: {}, values: []};
    for (const statement of statements) {
      const name = /^\s*"(\w+)"/.exec(statement.names)?.[1];
      if (/Function$/.test(statement.word) && name) members.functions[name] = this.functionOf(statement, owner);
      if (/^(Property|Constant)$/.test(statement.word) && name) members.values.push(name);
      if (statement.word === 'Constants') {
        const names = Array.from(`${statement.block}${statement.names}`.matchAll(/"(\w+)" to/g), ([, key]) => key);
        members.values.push(...names);
        members.hasMore = names.length === 0;
      }
      // No owner is passed, since a constructor has no object yet and its first parameter must
      // stay.
      if (statement.word === 'Constructor') members.construct = this.functionOf(statement);
    }
    return members;
  }

  private viewOf({names, block}: Statement): [string, ViewSource] {
    const type = /(\w+)::class/.exec(names)?.[1] ?? '';
    // Some share what they take, which then stands elsewhere in the package.
    const own = statementsOf(block);
    const statements = own.some(({word}) => word === 'Prop') ? own : statementsOf(this.text);
    const events = statements
      .filter(({word}) => word === 'Events')
      // A list can stand in a constant.
      .map(({names: list}) => new RegExp(`val ${list.trim()} = \\w+\\(([^)]*)`).exec(this.text)?.[1] ?? list)
      .flatMap(list => Array.from(list.matchAll(/"(\w+)"/g), ([, name]) => name));
    // The owner \w+ matches any simple type name, so the view that a Prop receives first is
    // dropped and its value remains.
    const properties = statements
      .filter(({word}) => word === 'Prop')
      .map(statement => [/"(\w+)"/.exec(statement.names)?.[1] ?? '', this.functionOf(statement, '\\w+')] as const);
    return [
      type,
      {events, properties: Object.fromEntries(properties), functions: this.membersOf(statements, type).functions},
    ];
  }

  modules(): [string, ModuleSource][] {
    return Array.from(this.text.matchAll(/ModuleDefinition\s*\{/g), ({0: start, index}) => {
      const statements = statementsOf(inside(this.text, index + start.length - 1));
      // The name is a text in quotation marks or a constant, whose val is then looked up; if that
      // fails, the constant's own name serves.
      const written = statements.find(({word}) => word === 'Name')?.names.trim() ?? '';
      const name = written.startsWith('"')
        ? written.slice(1, -1)
        : (new RegExp(`val ${written}\\b[^=\\n]*=\\s*"(\\w+)"`).exec(this.text)?.[1] ?? written);
      const classes = statements
        .filter(({word}) => word === 'Class')
        .map(({names, block}) => {
          const type = /(\w+)::class/.exec(names)?.[1] ?? '';
          return [/"(\w+)"/.exec(names)?.[1] ?? type, this.membersOf(statementsOf(block), type || '\\w+')] as const;
        });
      const views = statements.filter(({word}) => word === 'View').map(statement => this.viewOf(statement));
      const members = this.membersOf(statements);
      return [
        name,
        {...members, classes: Object.fromEntries(classes), views: Object.fromEntries(views), allowsFewer: true},
      ];
    });
  }
}

/** What the modules offer, by name; `packages` are folders. */
export function readExpoModules(packages: string[]): Record<string, ModuleSource> {
  const folders = packages.map(folder => join(folder, 'android/src/main/java'));
  // Packages without this folder are skipped, and of two modules with the same name the later one
  // stays.
  return Object.fromEntries(folders.filter(existsSync).flatMap(folder => new KotlinPackage(folder).modules()));
}
