/*
 * Checks the choice of a badge design, the page measures, the font names and the filling of text
 * layers. Each table row is one case, run against the pure functions without a store or a screen.
 */
import {type KioskBadgeUserRecord} from '@/core/records/badgeRecords';
import {type BadgeTemplateRecord} from '@/core/records/contentRecords';
import {type DesignerElementRecord} from '@/core/records/designRecords';
import {badgePageSize, chooseDesign, fontOf} from './badgeDesign';
import {fillBadgePlaceholder} from './fillBadgePlaceholder';

/**
 * Only the template is needed to tell designs apart, so the cases use a letter for it.
 */
const design = (template: string, more: Partial<BadgeTemplateRecord> = {}) => ({template, ...more});

// Only the first id counts: '7,2' finds 7 in '3, 7' and gives A, while '2,7' looks for 2 alone and
// falls back to the default B.
it.each([
  ['the primary category', '7,2', 'A'],
  ['never another one', '2,7', 'B'],
  ['blanks around the ids', ' 3 ', 'A'],
  ['nobody', undefined, 'B'],
])('chooses the design for %s', (_case, usercategory, expected) => {
  const designs = [design('A', {usercategory: '3, 7'}), design('B', {isdefault: 1}), design('C')];
  expect(chooseDesign(designs, usercategory)?.template).toBe(expected);
  // Neither design here is for 99 or marked as default, so the first in the list wins, which is C.
  expect(chooseDesign([designs[2], designs[0]], '99')?.template).toBe('C');
});

// A side of 10 cm gives 10 × 37.795 = 377.95 pixels and 10 / 2.54 × 300 = 1181.1 dots. A side of 4
// inches gives 384 pixels and, at 203 dpi, 812 dots. Without a unit the result is that of inches.
it.each([
  ['10#15', 'cm', 300, [377.95, 566.93, 1181.1, 1771.65]],
  ['4#6', 'inch', 203, [384, 576, 812, 1218]],
  ['4#6', undefined, 300, [384, 576, 1200, 1800]],
])('measures %s %s at %s dpi', (badge_size, measurement, dpi, expected) => {
  const {pageWidth, pageHeight, zebraPageWidth, zebraPageHeight} = badgePageSize({badge_size, measurement}, dpi);
  [pageWidth, pageHeight, zebraPageWidth, zebraPageHeight].forEach((side, at) =>
    expect(side).toBeCloseTo(expected[at]),
  );
});

it('names the file of a font as the back end does', () => {
  const layer: DesignerElementRecord = {
    id: 1,
    x: 0,
    y: 0,
    htmlType: 'div',
    style: {fontFamily: 'Open Sans', fontWeight: 'bold', fontStyle: 'italic'},
  };
  expect(fontOf(layer)).toEqual({
    ...{name: 'Open Sans-BoldItalic', family: 'Open SansBoldItalic', file: 'open_sans-bolditalic'},
  });
});

const user = {username: 'Ana', comesfrom: 'ticket', usercategory: 'Crew,Speakers', interests: 'Rope, Tar'};
const answers = {company: 'Tidewell', boats: ['Gaivota', 'Pico']};

// Only the first placeholder of a text is filled, so the second {{company}} stays as it was
// written. An unknown name leaves a blank, and a list is joined with commas.
it.each([
  [{name: '#full_name'}, 'Ana'],
  [{name: '#company_name'}, 'Tidewell'],
  [{name: '#designation'}, ''],
  [{name: '#registration_type'}, 'Ticket'],
  [{name: '#primary_group'}, 'Crew'],
  [{iscustom: true, textValue: 'Of {{ company }} and {{company}}'}, 'Of Tidewell and {{company}}'],
  [{iscustom: true, textValue: 'Sails {{boats}}'}, 'Sails Gaivota, Pico'],
  [{iscustom: true, textValue: 'Likes {{interest}}'}, 'Likes Rope, Tar'],
  [{iscustom: true, textValue: 'Boat: {{boat}}'}, 'Boat: '],
  [{iscustom: true, textValue: 'Welcome'}, 'Welcome'],
  [{textValue: 'not custom'}, ''],
])('writes %j', (layer, text) => {
  const element = {htmlType: 'input', ...layer} as DesignerElementRecord;
  expect(fillBadgePlaceholder(element, user as KioskBadgeUserRecord, answers)).toBe(text);
});
