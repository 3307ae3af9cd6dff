/*
 * Checks how chips, toggles and the starting list become filter parameters, and how selected
 * filters are counted. The order of the parameters matters too, as the lists are compared whole.
 */
import { expect, test } from 'vitest';

import type { FilterWidget } from '#programs/base';

import {
  convertFilterSectionToFilterParams,
  countFilters,
  filterParamsFor,
  getBaseFilterParams,
} from './filters';

const ALL = { type: 'meta', value: 'ALL' };
const EASY = { type: 'LEVEL', value: 'EASY' };
const sections = [
  {
    type: 'LEVEL',
    values: [
      { value: 'EASY', selected: true },
      { value: 'HARD', selected: false },
    ],
  },
  { type: 'KIND', values: [{ value: 'YOGA', selected: true }] },
];

test('the chip for all stands for every impact statement, any other one for itself', () => {
  const domains = [
    { type: 'Domain', value: 'ACTIVITY' },
    { type: 'Domain', value: 'SLEEP' },
  ];
  const impacts = ['A', 'B'].map((value) => ({ type: 'Impact', value }));
  // The chip for all is replaced by the impact statements and never appears itself. Another chip
  // takes their place, so "A" is missing from the next result. Without statements, only the
  // domains remain.
  expect(filterParamsFor(['ACTIVITY', 'SLEEP'], ALL, ['A', 'B'])).toEqual([...domains, ...impacts]);
  expect(filterParamsFor(['ACTIVITY', 'SLEEP'], EASY, ['A'])).toEqual([...domains, EASY]);
  expect(filterParamsFor(['ACTIVITY', 'SLEEP'], ALL)).toEqual(domains);
});

test('a toggled filter goes when it was selected, else it comes last', () => {
  const yoga = { type: 'KIND', value: 'YOGA' };
  const hard = { type: 'LEVEL', value: 'HARD' };
  expect(convertFilterSectionToFilterParams(sections)).toEqual([EASY, yoga]);
  expect(convertFilterSectionToFilterParams(sections, EASY)).toEqual([yoga]);
  expect(convertFilterSectionToFilterParams(sections, hard)).toEqual([EASY, yoga, hard]);
});

// Only programs and workouts begin with a filter for their domain, and the featured domain has
// none even there.
test.each([
  ['FEATURED', 'PROGRAMS', []],
  ['SLEEP', 'RECIPES', []],
  ['SLEEP', 'PROGRAMS', [{ type: 'Domain', value: 'SLEEP' }]],
] as const)('%s begins in %s with %j', (domain, contentKey, filters) => {
  expect(getBaseFilterParams(domain, contentKey)).toEqual(filters);
});

test('the button that selects all others isn’t counted', () => {
  const button = (id: string, selected = true) => ({
    id,
    selected,
    displayLabel: id,
    disabled: false,
  });
  const buttonList = { category: 'KIND', buttons: [button('ALL'), button('YOGA'), button('RUN')] };
  const levels = { category: 'LEVEL', buttons: [button('EASY'), button('HARD', false)] };
  const filterWidget: FilterWidget = {
    domainId: 'ACTIVITY',
    filterSections: sections,
    impactFilters: [],
    text: '',
  };
  // Covers both places where a node can hold buttons: directly, or within accordions.
  const filterNodes = [
    { title: 'Kind', buttonList },
    { title: 'More', accordions: [{ title: 'Level', isExpanded: false, buttonList: levels }] },
  ];
  const filterConfig = { domainId: 'ACTIVITY', title: '', filterNodes, totalResults: 0 } as const;

  // The config wins if both forms are given: "YOGA", "RUN" and "EASY" make 3, without "ALL" and
  // the unselected "HARD". The widget alone has 2 selected values.
  expect(countFilters({ filterConfig, filterWidget })).toBe(3);
  expect(countFilters({ filterWidget })).toBe(2);
  expect(countFilters({})).toBe(0);
});
