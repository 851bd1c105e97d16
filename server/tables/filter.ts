/*
 * Turns a filter text into a tree of conditions and tests rows against that tree. A reader steps
 * through the text from left to right: `filter` and `term` call each other for nested parentheses,
 * and `comparison` yields the leaves. `meets` walks the tree for one row at a time,
 * `valuesAskedFor` walks it without a row. Values stay texts in the tree, and only `compare` fits
 * them to the type of the cell.
 */
import {Refusal} from '../http/Refusal';
import {type AnyRow} from './Table';

/** What a filter compares with: a text, or the ids that ":USER_ID" stands for. */
type Value = string | {ids: true};
type Comparison = {column: string; operator: string; values: Value[]};
export type Condition = Comparison | {joint: 'AND' | 'OR'; parts: Condition[]};

const blanks = /\s*/y;
const columnName = /[A-Za-z_]\w*/y;
/**
 * Longer signs stand before their own beginnings: with `>` ahead of `>=`, a `=` would be left over
 * where a value is due.
 */
const operatorSign = /!=|>=|=|<|>|CONTAINS\b/y;
const quoted = /'((?:[^']|'')*)'/y;
const dateTime = /\d{4}-\d\d-\d\d \d\d:\d\d:\d\d/y;
const word = /\w+/y;

/** Reads a filter text; anything outside its small grammar is refused. */
class FilterReader {
  private position = 0;
  private depth = 0;

  constructor(private readonly text: string) {}

  read(): Condition {
    const condition = this.filter();
    this.take(blanks);
    if (this.position < this.text.length) this.refuse();
    return condition;
  }

  private refuse(): never {
    throw new Refusal(`The filter cannot be read at position ${this.position + 1}.`);
  }

  private take(pattern: RegExp): RegExpExecArray | null {
    // A sticky pattern matches only exactly at `lastIndex`. The patterns at the top are shared by
    // all readers, so the index is set anew before each use.
    pattern.lastIndex = this.position;
    const found = pattern.exec(this.text);
    if (found) this.position = pattern.lastIndex;
    return found;
  }

  private need(pattern: RegExp): RegExpExecArray {
    return this.take(pattern) ?? this.refuse();
  }

  /** Terms joined by AND or OR; where both stand on one level, AND binds first. */
  private filter(): Condition {
    const alternatives: Condition[][] = [[this.term()]];
    for (;;) {
      const joint = this.take(/\s*(AND|OR)\b\s*/y);
      if (!joint) break;
      // OR opens a new group and AND adds to the last one: `(a=1)OR(b=2)AND(c=3)` gives [[a], [b,
      // c]], which means a OR (b AND c).
      if (joint[1] === 'OR') alternatives.push([]);
      alternatives[alternatives.length - 1]?.push(this.term());
    }
    const parts = alternatives.map(terms =>
      terms.length === 1 && terms[0] ? terms[0] : {joint: 'AND' as const, parts: terms},
    );
    return parts.length === 1 && parts[0] ? parts[0] : {joint: 'OR', parts};
  }

  private term(): Condition {
    this.need(/\s*\(\s*/y);
    // Each level costs further calls on the stack, so nesting deeper than 50 is refused before a
    // long run of parentheses could exhaust it.
    if (++this.depth > 50) this.refuse();
    const inner = this.text[this.position] === '(' ? this.filter() : this.comparison();
    this.need(/\s*\)/y);
    this.depth--;
    return inner;
  }

  private comparison(): Comparison {
    const column = this.need(columnName)[0];
    this.take(blanks);
    if (this.take(/IS\s+NULL\b/y)) return {column, operator: 'IS NULL', values: []};
    if (this.take(/IN\s*\(\s*/y)) {
      const values = [this.value()];
      while (this.take(/\s*,\s*/y)) values.push(this.value());
      this.need(/\s*\)/y);
      return {column, operator: 'IN', values};
    }
    const operator = this.need(operatorSign)[0];
    this.take(blanks);
    return {column, operator, values: [this.value()]};
  }

  private value(): Value {
    const text = this.take(quoted);
    if (text) return (text[1] ?? '').replaceAll("''", "'");
    if (this.take(/:USER_ID\b/y)) return {ids: true};
    // The time is tried first, since `word` would take just `2030` from `2030-05-14 09:00:00` and
    // stop at the hyphen.
    return (this.take(dateTime) ?? this.need(word))[0];
  }
}

export function parseFilter(text: string): Condition {
  return new FilterReader(text).read();
}

function compare(held: unknown, operator: string, wished: string): boolean {
  if (operator === 'CONTAINS') return String(held).toLowerCase().includes(wished.toLowerCase());
  const isNumber = typeof held === 'number' || typeof held === 'boolean';
  const left = isNumber ? Number(held) : String(held).toLowerCase();
  // A text that is no number becomes NaN, which equals nothing, so `user1='none'` finds no row.
  // The empty text takes a detour because Number('') is 0 and would match cells that hold 0.
  const right = isNumber ? Number(wished || NaN) : wished.toLowerCase();
  switch (operator) {
    case '=':
      return left === right;
    case '!=':
      return left !== right;
    case '<':
      return left < right;
    case '>':
      return left > right;
    default:
      return left >= right;
  }
}

/** Tells whether a row meets the condition; `userIds` is what ":USER_ID" stands for. */
export function meets(row: AnyRow, condition: Condition, userIds: readonly number[]): boolean {
  if ('joint' in condition) {
    const test = (part: Condition) => meets(row, part, userIds);
    return condition.joint === 'AND' ? condition.parts.every(test) : condition.parts.some(test);
  }
  const held = row[condition.column] ?? null;
  if (condition.operator === 'IS NULL') return held === null;
  // An empty cell differs from every value and meets no other comparison. Without this line
  // String(null) would let CONTAINS 'null' match.
  if (held === null) return condition.operator === '!=';
  const wished = condition.values.flatMap(value => (typeof value === 'string' ? value : userIds.map(String)));
  const operator = condition.operator === 'IN' ? '=' : condition.operator;
  // `!=` must hold against all values, the other operators against one: with the ids 9152 and
  // 9153, `user2!=:USER_ID` leaves out both people.
  return operator === '!='
    ? wished.every(value => compare(held, operator, value))
    : wished.some(value => compare(held, operator, value));
}

/** The values that a filter demands of a column, wherever in it they stand. */
export function valuesAskedFor(condition: Condition, column: string): string[] {
  if ('joint' in condition) return condition.parts.flatMap(part => valuesAskedFor(part, column));
  if (condition.column !== column || !['=', 'IN'].includes(condition.operator)) return [];
  return condition.values.filter(value => typeof value === 'string');
}
