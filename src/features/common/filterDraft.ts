import {createNextState} from '@reduxjs/toolkit';

import {Common} from '@/core/common/Common';
import {type FilterGroupRecord} from '@/core/records/deviceRecords';
import {type InterestRecord, type ProductCategoryRecord} from '@/core/records/eventRecords';

/** What the user has chosen but not yet applied. */
export type FilterDraft = {
  groups: FilterGroupRecord[];
  /** Places of the groups that show no options. */
  collapsed: number[];
  /** The exhibitors' subcategories that belong to the chosen category. */
  subcategories: string[];
};

export type FilterSetup = {
  /** Names the list: "exhibitor", "social", the id of a schedule's menu tab … */
  type: string;
  selectOnlyOne?: boolean;
  hiddenSections?: string[];
  /** Title of the one group that is browsed. */
  browseByText?: string;
  productCategories: ProductCategoryRecord[];
};

/** A line of the screen; numbers are places within the draft. */
export type FilterRow = {key: string; group: number} & (
  {kind: 'heading' | 'tags' | 'dropdown'} | {kind: 'option'; option: number}
);

/** With fewer groups they all start open. */
const COLLAPSE_FROM = 4;

const isCategories = (group: FilterGroupRecord, {type}: FilterSetup) =>
  type === 'exhibitor' && group.key === 'kCategoriesText';

const isSubcategories = (group: FilterGroupRecord, {type}: FilterSetup) =>
  type === 'exhibitor' && group.key === 'kSubCategoriesText';

/** The names below the chosen category; undefined when none is chosen or it has none. */
function namesBelowChoice(groups: FilterGroupRecord[], setup: FilterSetup): string[] | undefined {
  const chosen = groups.find(group => isCategories(group, setup))?.data.find(({selected}) => selected);
  const category = chosen && setup.productCategories.find(({name}) => name === chosen.value);
  const names = category?.master_subcategory_by_categoryid?.map(({name}) => name);
  return names?.length ? names : undefined;
}

/** By character codes: capitals come before small letters. */
function compareLabels({value: a}: {value: string}, {value: b}: {value: string}): number {
  return a < b ? -1 : Number(a > b);
}

const sorted = (group: FilterGroupRecord) => ({...group, data: [...group.data].sort(compareLabels)});

export function openDraft(stored: FilterGroupRecord[] = [], setup: FilterSetup): FilterDraft {
  const groups = stored.map(sorted);
  const startsOpen = Boolean(setup.browseByText) || groups.length < COLLAPSE_FROM;
  const chosen = groups.find(group => isSubcategories(group, setup))?.data.filter(({selected}) => selected) ?? [];
  return {
    groups,
    // A group without a title has nothing to open it by.
    collapsed: startsOpen ? [] : groups.flatMap(({title}, place) => (title ? [place] : [])),
    subcategories: namesBelowChoice(groups, setup) ?? chosen.map(({value}) => value),
  };
}

/** Takes in the groups and tags that came after the screen had opened: applied without them, the list would lose them. */
export const joinLateGroups = (draft: FilterDraft, stored: FilterGroupRecord[] = []) =>
  createNextState(draft, next => {
    for (const group of stored) {
      const held = next.groups.find(({order}) => order === group.order);
      if (held) {
        held.usetags = group.usetags;
        continue;
      }
      next.groups.push(sorted(group));
      if (stored.length >= COLLAPSE_FROM && group.title) next.collapsed.push(next.groups.length - 1);
    }
  });

export const toggleGroup = (draft: FilterDraft, place: number) =>
  createNextState(draft, next => {
    next.collapsed = next.collapsed.includes(place)
      ? next.collapsed.filter(other => other !== place)
      : [...next.collapsed, place];
  });

export const toggleOption = (draft: FilterDraft, place: number, option: number, setup: FilterSetup) =>
  createNextState(draft, next => {
    const group = next.groups[place];
    const tapped = group.data[option];
    const isSelected = !tapped.selected;
    if (setup.selectOnlyOne || isCategories(group, setup)) {
      for (const {data} of next.groups) for (const other of data) other.selected = false;
      next.collapsed = next.collapsed.filter(other => !isSubcategories(next.groups[other], setup));
      next.subcategories = [];
    }
    tapped.selected = isSelected;
    next.subcategories = namesBelowChoice(next.groups, setup) ?? next.subcategories;
  });

export const toggleTag = (draft: FilterDraft, place: number, tag: InterestRecord, {selectOnlyOne}: FilterSetup) =>
  createNextState(draft, next => {
    const group = next.groups[place];
    const key = `${tag.interestid}`;
    const others = group.data.filter(option => option.key !== key);
    const wasChosen = others.length < group.data.length;
    group.data = wasChosen ? others : [...(selectOnlyOne ? [] : others), {key, value: tag.interest, selected: true}];
  });

export const chooseOption = (draft: FilterDraft, place: number, chosen: number) =>
  createNextState(draft, next => {
    next.groups[place].data.forEach((option, index) => {
      option.selected = index === chosen;
    });
  });

export const resetDraft = (draft: FilterDraft) => createNextState(draft, next => Common.resetFilter(next.groups));

export function filterRows({groups, collapsed, subcategories}: FilterDraft, setup: FilterSetup): FilterRow[] {
  const {browseByText, hiddenSections} = setup;
  return groups.flatMap((group, place): FilterRow[] => {
    const {title, type, usetags, data} = group;
    const isNarrowed = !browseByText && isSubcategories(group, setup);
    if (hiddenSections?.includes(title) || (isNarrowed && subcategories.length === 0)) return [];
    if (usetags?.length === 0 || (browseByText && (usetags || type === 'dropdown'))) return [];

    const rows: FilterRow[] = [];
    if (title && !browseByText) rows.push({kind: 'heading', key: `${place}`, group: place});
    if (collapsed.includes(place)) return rows;
    if (usetags) return [...rows, {kind: 'tags', key: `${place}-tags`, group: place}];
    if (type === 'dropdown') return [...rows, {kind: 'dropdown', key: `${place}-dropdown`, group: place}];
    data.forEach(({key, value}, option) => {
      if (isNarrowed && !subcategories.includes(value)) return;
      rows.push({kind: 'option', key: `${place}-${key}-${option}`, group: place, option});
    });
    return rows;
  });
}
