import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { RivuzeStoreProvider } from '#core/store';
import type { FilterButtonItem, FilterConfig, FilterSet } from '#programs/base';
import { getWorkoutBrowsePageMAP } from '#programs/data';
import { simulatedPhone } from '#simulator/phone';
import { resizeWindow } from '#simulator/testing';

import { DynamicFilterBottomSheetContent } from '.';
import { startProgramsStore } from '../programs.fixtures';
import { FilterButtonList } from './FilterButtonList';
import { FilterNode } from './FilterNode';
import { slugify } from './slugify';

const ACTIVITY = { type: 'Domain', value: 'ACTIVITY' };

beforeEach(startProgramsStore);

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const isSelected = (name: string) => button(name).getAttribute('aria-pressed') === 'true';
const press = (name: string | RegExp) => fireEvent.click(button(name));

const toButtons = (labels: readonly string[]): FilterButtonItem[] =>
  labels.map((displayLabel) => ({
    id: displayLabel === 'All' ? 'ALL' : displayLabel,
    displayLabel,
    selected: false,
    disabled: false,
  }));

/**
 * A page that uses the sheet: it loads the results, and keeps the last ones until they are there.
 */
function Workouts({ onFilters }: { onFilters: (filters: FilterSet) => void }) {
  const [filters, setFilters] = useState<FilterSet>([ACTIVITY]);
  const [isOpen, setIsOpen] = useState(true);
  const [answer, setAnswer] = useState<{ of: FilterSet; config?: FilterConfig }>();

  useEffect(() => {
    onFilters(filters);
    getWorkoutBrowsePageMAP('test', { filterParams: filters }).then(
      ({ filterConfig }) => setAnswer({ of: filters, config: filterConfig }),
      () => setAnswer((last) => ({ of: filters, config: last?.config })),
    );
  }, [filters, onFilters]);

  return (
    <>
      <button onClick={() => setIsOpen(true)}>Open</button>
      <DynamicFilterBottomSheetContent
        visible={isOpen}
        filterConfig={answer?.config}
        loading={answer?.of !== filters}
        onClose={() => setIsOpen(false)}
        onFilterChange={setFilters}
        contentType="WORKOUTS"
      />
    </>
  );
}

async function openWorkouts() {
  const onFilters = vi.fn<(filters: FilterSet) => void>();
  render(<Workouts onFilters={onFilters} />, { wrapper: RivuzeStoreProvider });
  await screen.findByRole('button', { name: /^See \d+ results$/ });
  return { lastFilters: () => onFilters.mock.lastCall?.[0] };
}

const findCount = async () => {
  const seeResults = await screen.findByRole('button', { name: /^See \d+ results?$/ });
  return Number(/\d+/.exec(seeResults.textContent)?.[0]);
};

test('the sheet counts what the selected filters find, until they are cleared', async () => {
  const { lastFilters } = await openWorkouts();
  const all = await findCount();

  press('Yoga');
  await screen.findByRole('button', { name: 'Searching...' });
  const ofYoga = await findCount();
  expect(ofYoga).toBeLessThan(all);

  press('Beginner');
  await screen.findByRole('button', { name: 'Searching...' });
  expect(await findCount()).toBeLessThan(ofYoga);
  expect(lastFilters()).toEqual([
    ACTIVITY,
    { type: 'WORKOUT_TYPE', value: 'YOGA' },
    { type: 'LEVEL', value: 'BEGINNER' },
  ]);

  press('Clear');
  await screen.findByRole('button', { name: 'Searching...' });
  expect(await findCount()).toBe(all);
  expect(lastFilters()).toEqual([ACTIVITY]);
  expect(isSelected('Yoga')).toBe(false);
});

test('without an answer the sheet says so; what it had is back with the filter or the sheet gone', async () => {
  const { lastFilters } = await openWorkouts();
  const all = await findCount();
  const yoga = { type: 'WORKOUT_TYPE', value: 'YOGA' };
  const seeFailure = () => screen.findByRole('button', { name: 'Try again' });

  simulatedPhone.network.goOffline();
  press('Yoga');
  await seeFailure();
  expect(screen.getByRole('alert').textContent).toMatch(/^You're offline/);
  press('Cardio');
  await seeFailure();
  expect(lastFilters()).toEqual([ACTIVITY, yoga, { type: 'WORKOUT_TYPE', value: 'CARDIO' }]);
  press('Cardio');
  await seeFailure();
  press('Yoga');
  expect(lastFilters()).toEqual([ACTIVITY]);
  expect(screen.queryByRole('alert')).toBeNull();
  expect(await findCount()).toBe(all);

  press('Yoga');
  await seeFailure();
  press('Close');
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Yoga' })).toBeNull());
  expect(lastFilters()).toEqual([ACTIVITY]);
  press('Open');
  await screen.findByRole('button', { name: 'Yoga' });
  expect(isSelected('Yoga')).toBe(false);

  press('Yoga');
  await seeFailure();
  simulatedPhone.network.goOnline();
  press('Try again');
  await screen.findByRole('button', { name: 'Searching...' });
  expect(await findCount()).toBeLessThan(all);
  expect(isSelected('Yoga')).toBe(true);
});

test('the older form of the filters works, too', () => {
  const onFilterChange = vi.fn<(filters: FilterSet) => void>();
  render(
    <DynamicFilterBottomSheetContent
      visible
      loading={false}
      filterWidget={{
        domainId: 'SLEEP',
        text: '',
        impactFilters: [],
        filterSections: [
          { type: 'TOPIC', values: [{ value: 'Stories', selected: true }] },
          { type: 'TOTAL_TIME', values: [{ value: 'Short', selected: false }] },
        ],
      }}
      onClose={() => {}}
      onFilterChange={onFilterChange}
      contentType="PROGRAMS"
    />,
  );
  expect(screen.getAllByRole('heading').map(({ textContent }) => textContent)).toEqual([
    'Filter by',
    'Topic',
    'Total time',
  ]);
  press('Short');
  expect(onFilterChange).toHaveBeenCalledExactlyOnceWith([
    { type: 'Domain', value: 'SLEEP' },
    { type: 'TOPIC', value: 'Stories' },
    { type: 'TOTAL_TIME', value: 'Short' },
  ]);
});

test('the button for all is selected exactly when all others are', () => {
  const updateTitleCount = vi.fn<(count: number) => void>();
  const buttons = toButtons(['All', 'a', 'b', 'c']);
  render(<FilterButtonList {...{ category: 'LEVEL', buttons, updateTitleCount }} />);

  ['a', 'b', 'c'].forEach(press);
  expect(isSelected('All')).toBe(true);
  press('b');
  expect(isSelected('All')).toBe(false);
  press('All');
  expect(['All', 'a', 'b', 'c'].every(isSelected)).toBe(true);
  press('All');
  expect(['All', 'a', 'b', 'c'].some(isSelected)).toBe(false);
  expect(updateTitleCount.mock.calls.flat()).toEqual([1, 2, 3, 2, 3, 0]);
});

test.each([
  { labels: ['123456', '1'], width: 390, columns: 3 },
  { labels: ['123456', '1'], width: 320, columns: 2 },
  { labels: ['1234567', '1'], width: 390, columns: 2 },
  { labels: ['123456789', '1'], width: 390, columns: 1 },
  { labels: ['123456789', '1'], width: 390, columns: 2, buttonSizeOverride: 'Medium' as const },
  { labels: ['1', '2'], width: 390, columns: 1, buttonSizeOverride: 'Large' as const },
  { labels: ['123456789', '1'], width: 390, columns: 3, buttonSizeOverride: 'Small' as const },
])('$labels on $width points: $columns columns', ({ labels, width, columns, ...list }) => {
  resizeWindow({ width });
  render(<FilterButtonList {...list} category="LEVEL" buttons={toButtons(labels)} />);
  const cell = button('1').parentElement?.parentElement;
  expect(cell?.parentElement?.childElementCount).toBe(columns);
});

test.each([
  ['Rest & Sleep  Well', 'rest-sleep-well'],
  ['Café', 'caf'],
])('"%s" is named "%s" to machines', (text, slug) => expect(slugify(text)).toBe(slug));

test('one accordion at most is open, and a closed one names what is selected', () => {
  const accordion = (title: string, label: string, isExpanded: boolean) => ({
    title,
    isExpanded,
    buttonList: {
      category: title,
      buttons: toButtons([label]).map((one) => ({ ...one, selected: true })),
    },
  });
  const accordions = [accordion('Cuisine', 'Greek', true), accordion('Without', 'Nuts', false)];
  render(<FilterNode title="More" accordions={accordions} onPress={() => {}} />);
  const open = () =>
    accordions.map(({ title }) => button(new RegExp(title)).getAttribute('aria-expanded'));

  expect(open()).toEqual(['true', 'false']);
  press(/^Without/);
  expect(open()).toEqual(['false', 'true']);
  expect(button(/^Cuisine/).textContent).toBe('Cuisine (1)Greek');
  press(/^Without/);
  expect(open()).toEqual(['false', 'false']);
});
