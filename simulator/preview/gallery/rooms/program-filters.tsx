/*
 * Opens the filter sheet for programs in four situations, from a full result to having no
 * configuration at all. Each button stores the name of a situation, and the sheet is rendered with
 * the props kept under that name. Changes of filters are ignored, so the sample configuration
 * never changes.
 */
import { useState } from 'react';

import type { FilterButtonItem, FilterButtons, FilterConfig } from '#programs/base';
import { DynamicFilterBottomSheetContent } from '#programs/filters';
import { RivuzeDefaultButton } from '#ui/second-generation';

import { Section } from '../parts';

/**
 * Builds a button that is neither selected nor disabled and uses its label as its ID. Fields in
 * more win: button('Hard', { disabled: true }) gives the ID "Hard", selected false and disabled
 * true.
 */
const button = (displayLabel: string, more?: Partial<FilterButtonItem>): FilterButtonItem => ({
  id: displayLabel,
  displayLabel,
  selected: false,
  disabled: false,
  ...more,
});

const list = (category: string, buttons: FilterButtonItem[]): FilterButtons => ({
  category,
  buttons,
});

/**
 * Covers both kinds of node: those with a buttonList of their own and one that groups its lists in
 * accordions. The buttons include selected, unselected and disabled ones. "10 min" is selected
 * inside a collapsed accordion, a choice that isn't in plain view until "Takes" is expanded.
 */
const CONFIG: FilterConfig = {
  domainId: 'ACTIVITY',
  title: 'Filters',
  totalResults: 12,
  filterNodes: [
    {
      title: 'Level',
      buttonList: list('LEVEL', [
        button('All', { id: 'ALL' }),
        button('Easy', { selected: true }),
        button('Medium'),
        button('Hard', { disabled: true }),
      ]),
    },
    {
      title: 'Kind',
      buttonList: list('KIND', [button('Dancing'), button('Yoga', { selected: true })]),
    },
    {
      title: 'More',
      accordions: [
        {
          title: 'Good for',
          isExpanded: true,
          buttonList: list('IMPACT', [
            button('Sleeping through the night', { selected: true }),
            button('A strong back, also after a whole day at a desk'),
          ]),
        },
        {
          title: 'Takes',
          isExpanded: false,
          buttonList: list('TIME', [button('10 min', { selected: true }), button('20 min')]),
        },
        { title: 'Equipment', isExpanded: false, buttonList: list('EQUIPMENT', [button('Mat')]) },
      ],
    },
  ],
};

/**
 * The two props vary independently: loading with a configuration is a new search over known
 * filters, loading without one is the first request. The last state has neither. The keys are also
 * the button titles.
 */
const STATES = {
  Results: { filterConfig: CONFIG, loading: false },
  Searching: { filterConfig: CONFIG, loading: true },
  'First load': { loading: true },
  'Nothing known': { loading: false },
};

export default function ProgramFilters() {
  // Undefined means closed. The sheet stays mounted then and still needs props, so it falls back
  // to those of Results while visible is false.
  const [open, setOpen] = useState<keyof typeof STATES>();

  return (
    <Section title="Filter sheet">
      {(['Results', 'Searching', 'First load', 'Nothing known'] as const).map((name) => (
        <RivuzeDefaultButton key={name} title={name} onPress={() => setOpen(name)} />
      ))}
      <DynamicFilterBottomSheetContent
        {...STATES[open ?? 'Results']}
        visible={open !== undefined}
        contentType="WORKOUTS"
        onClose={() => setOpen(undefined)}
        onFilterChange={() => {}}
      />
    </Section>
  );
}
