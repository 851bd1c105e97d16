import {
  type ClassSource,
  type FunctionSource,
  type ModuleSource,
  type ValueSource,
} from '../support/nativeSource.types';
import {host} from './host';
import {SharedObject} from './shared';

/*
 * Stand-ins for native modules take exactly what the real ones take. Whatever their source doesn't know is missing here
 * too, and whatever it knows but no stand-in does yet is reported with the place to write it.
 */

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each stand-in types the arguments that it takes
export type Members = Record<string, any>;
type Call = (...values: unknown[]) => unknown;

const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** The system's own parser of addresses refuses letters that must be coded. */
const isAddress = (text: string) => /^[^\s<>"{}|\\^`]+$/.test(text);

/** What is wrong with a value, or nothing. */
export function faultOf(value: unknown, source: ValueSource): string | undefined {
  const isWrong = (fault: string) => `${fault}, not ${typeof value === 'string' ? `"${value}"` : String(value)}`;
  switch (source.kind) {
    case 'any':
      return undefined;
    case 'address':
      return typeof value === 'string' && isAddress(value) ? undefined : isWrong('an address');
    case 'choice':
      return source.values.includes(value as string) ? undefined : isWrong(`one of ${source.values.join(', ')}`);
    case 'list':
      if (!Array.isArray(value)) return isWrong('a list');
      return value.map(item => faultOf(item, source.of)).find(Boolean);
    case 'object': {
      if (!isObject(value)) return isWrong('an object');
      const {members} = source;
      if (!members) return undefined;
      return Object.entries(value)
        .filter(([, member]) => member !== undefined && member !== null)
        .map(([name, member]) => {
          // The packages themselves hand over more than the phone reads.
          const fault = members[name] && faultOf(member, members[name].value);
          return fault && `${name}: ${fault}`;
        })
        .find(Boolean);
    }
    default:
      return typeof value === source.kind ? undefined : isWrong(`a ${source.kind}`);
  }
}

function checkArguments(name: string, values: unknown[], {parameters}: FunctionSource, allowsFewer: boolean) {
  const needed = allowsFewer ? parameters.findLastIndex(({isOptional}) => !isOptional) + 1 : parameters.length;
  const fault =
    values.length < needed || values.length > parameters.length
      ? `takes ${parameters.length} arguments and got ${values.length}`
      : parameters
          .map(({value, isOptional}, place) => {
            const given = values[place];
            const found = (given === undefined || given === null) && isOptional ? undefined : faultOf(given, value);
            return found && `argument ${place + 1} must be ${found}`;
          })
          .find(Boolean);
  if (!fault) return;
  host.report(`${name} ${fault}`);
  throw new Error(`${name} ${fault}`);
}

function missing(name: string): never {
  const problem = `${name} has no stand-in yet: write it in e2e/native/world`;
  host.report(problem);
  throw new Error(problem);
}

/** A native function: it checks what it gets, and a promise carries its failures when it is asynchronous. */
function strictFunction(name: string, source: FunctionSource, run: Call | undefined, allowsFewer: boolean): Call {
  return function call(this: unknown, ...values) {
    const act = () => {
      checkArguments(name, values, source, allowsFewer);
      return run ? run.apply(this, values) : missing(name);
    };
    // The app never gets the answer within the same turn.
    return source.isAsync ? new Promise(resolve => setTimeout(resolve, 0)).then(act) : act();
  };
}

function fill(target: object, name: string, source: ClassSource, own: object, allowsFewer: boolean): void {
  const written = Object.getOwnPropertyDescriptors(own);
  for (const [member, descriptor] of Object.entries(written)) {
    if (member === 'constructor' || source.values.includes(member) || member in source.functions) continue;
    if (source.hasMore) Object.defineProperty(target, member, descriptor);
    else host.report(`The phone has no ${name}.${member}: remove it`);
  }
  for (const [member, functionSource] of Object.entries(source.functions)) {
    const run = written[member]?.value as Call | undefined;
    const value = strictFunction(`${name}.${member}`, functionSource, run, allowsFewer);
    Object.defineProperty(target, member, {value, configurable: true, writable: true, enumerable: true});
  }
  for (const member of source.values) {
    const given = written[member] ?? {get: () => missing(`${name}.${member}`)};
    Object.defineProperty(target, member, {...given, configurable: true, enumerable: true});
  }
}

type SharedClass = new (...values: never[]) => SharedObject;

function strictClass(name: string, source: ClassSource, Own: SharedClass | undefined): SharedClass {
  const Base = (Own ?? SharedObject) as unknown as new (...values: unknown[]) => SharedObject;
  class Strict extends Base {
    constructor(...values: unknown[]) {
      if (!Own) missing(name);
      if (source.construct) checkArguments(`new ${name}`, values, source.construct, true);
      super(...values);
    }
  }
  fill(Strict.prototype, name, source, Own?.prototype ?? {}, true);
  return Strict as unknown as SharedClass;
}

/** A module with everything that its source has; `members` say what it does, classes by their names among them. */
export function strictModule(target: object, name: string, source: ModuleSource, members: Members): object {
  const {classes, ...plain} = source;
  const own = Object.fromEntries(
    Object.entries(Object.getOwnPropertyDescriptors(members)).filter(([key]) => !(key in classes)),
  );
  fill(target, name, plain, Object.defineProperties({}, own), source.allowsFewer);
  for (const [member, classSource] of Object.entries(classes)) {
    const value = strictClass(`${name}.${member}`, classSource, members[member] as SharedClass | undefined);
    Object.defineProperty(target, member, {value, enumerable: true});
  }
  return target;
}
