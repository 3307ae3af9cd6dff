import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';

import { GraphSpanTooLongError } from '#biometrics/graph-data';
import {
  BiometricValueSection,
  type BiometricValueSectionProps,
  BivoBiometricDetailPageLayoutWithGraphQueryless as Layout,
  BivoLoadingWrapper,
  createDetailPagePageErrorType,
  createDurationInHoursAndMinutesAccessibilityLabel,
  TextBoldable,
} from '#biometrics/graphs';
import { createTimeWindow } from '#platform/relative-time';
import { ONE_MINUTE_MS } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';
import { renderPages, resizeWindow } from '#simulator/testing';

test.each([
  [0, '0 minutes'],
  [1, '1 minute'],
  [60, '1 hour and 0 minutes'],
  [121.9, '2 hours and 1 minute'],
  [432, '7 hours and 12 minutes'],
])('%s minutes are spoken as "%s"', (minutes, spoken) => {
  expect(createDurationInHoursAndMinutesAccessibilityLabel(minutes * ONE_MINUTE_MS)).toBe(spoken);
});

test.each([
  [true, true, 'GenericError'],
  [false, true, 'ConnectionError'],
  [true, false, undefined],
])('connected %s and failed %s is %s', (isConnected, isError, type) => {
  expect(createDetailPagePageErrorType(isConnected, isError)).toBe(type);
});

test.each([
  ['a **b** c **d**', 'a b c d', ['b', 'd']],
  ['****', '****', []],
  ['a **b', 'a **b', []],
  ['**a\nb**', '**a\nb**', []],
])('%j is shown as %j', (text, shown, bold) => {
  render(<TextBoldable testID="text">{text}</TextBoldable>);

  const { textContent, children } = screen.getByTestId('text');
  expect(textContent).toBe(shown);
  expect(Array.from(children, (run) => run.textContent)).toEqual(bold);
});

const inBrackets = (unit?: string) => ({
  parenthesLockupProps: { valueUnitPairs: [{ value: '21', unit }] },
});

test.each<[number, Partial<BiometricValueSectionProps>, string]>([
  [320, { ...inBrackets('%'), aggregationType: 'Avg' }, '92 (21%) Avg'],
  [360, { ...inBrackets('%'), aggregationType: 'Avg' }, '92  ( 21 % )    Avg'],
  [320, inBrackets('%'), '92  ( 21 % )'],
  [320, { aggregationType: 'Avg' }, '92    Avg'],
  [360, inBrackets(), '92'],
  [360, { ...inBrackets(), values: [92] }, '92  ( 21  )'],
])('%s wide, a value with %j reads "%s"', (width, props, text) => {
  resizeWindow({ width });
  render(
    <BiometricValueSection
      testID="value"
      size="huge"
      valueUnitPairs={[{ value: 92 }]}
      {...props}
    />,
  );
  expect(screen.getByTestId('value').textContent).toBe(text);
});

test('loads that follow each other closely are one, which ends half a second after the last', async () => {
  vi.useFakeTimers();
  const page = (isLoading: boolean) => (
    <BivoLoadingWrapper isLoading={isLoading} pageName="Steps">
      <h1>Figures</h1>
    </BivoLoadingWrapper>
  );
  const { rerender } = render(page(true));

  for (const isLoading of [false, true, false]) {
    rerender(page(isLoading));
    await act(() => vi.advanceTimersByTimeAsync(499));
    expect(screen.queryByRole('heading')).toBeNull();
  }
  await act(() => vi.advanceTimersByTimeAsync(1));
  screen.getByRole('heading');

  for (const name of ['bivo_wrapper_loading_started', 'bivo_wrapper_loading_complete']) {
    expect(simulatedPhone.analytics.events(name)).toMatchObject([
      { attributes: { pageName: 'Steps' } },
    ]);
  }
});

type Reading = { startTime: string; value: number };

async function openSteps(props: Partial<ComponentProps<typeof Layout<Reading[], Reading>>>) {
  const page = (
    <Layout<Reading[], Reading>
      pageTitle="Steps"
      timeWindow={createTimeWindow('W')}
      onTimeWindowChange={() => {}}
      isLoading={false}
      schema={[{ startTime: '2025-06-10T12:00', value: 900 }]}
      graphProps={{
        graphType: 'bar',
        dataGetter: (readings) => readings,
        startTimeGetter: ({ startTime }) => startTime,
        yValueGetter: ({ value }) => value,
      }}
      descriptionSection={{ content: 'What **steps** are' }}
      {...props}
    />
  );
  await renderPages({ Steps: { screen: () => page } }, 'Steps');
}

test('a detail page shows value, graph and description, and moves through time', async () => {
  const onTimeWindowChange = vi.fn();
  await openSteps({ onTimeWindowChange });

  screen.getByText('--');
  screen.getByRole('img', { name: 'Graph. Tuesday: 900' });
  screen.getByRole('heading', { name: 'ABOUT' });
  fireEvent.click(screen.getByTestId('previous-date'));
  expect(onTimeWindowChange.mock.lastCall?.[0].startTime.toISODate()).toBe('2025-06-02');
});

test('without past data a note stands in place of the graph', async () => {
  await openSteps({ hasPastData: false });

  screen.getByText('Nothing here yet');
  expect(screen.queryByTestId('chart-bar')).toBeNull();
});

function refuseSpan(): never {
  throw new GraphSpanTooLongError('From 1970');
}

test.each([
  { errorType: 'ConnectionError' },
  { graphProps: { graphType: 'custom', renderGraph: refuseSpan } },
] as const)('with %j the page tells of an error, and keeps its picker', async (props) => {
  const onRetry = vi.fn();
  await openSteps({ ...props, onRetry });

  screen.getByRole('alert');
  screen.getByTestId('previous-date');
  fireEvent.click(screen.getByRole('button', { name: /try again/i }));
  expect(onRetry).toHaveBeenCalledOnce();
});
