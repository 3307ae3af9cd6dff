import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { SKELETON_LOADING_TEST_ID } from '#ui/loading';

import { BraskCheckbox } from '../pages/landing/BraskCheckbox';
import { BraskList, YourProgramModal } from './explanations';
import { BraskScoresWidget, MetricTrend, type MetricTrendProps } from './scores';
import { assessmentOn } from './scores/scores.fixtures';

test('a score that is missing is no score that loads', () => {
  const unknown = { score: null, prevScore: null };
  const { rerender } = render(<BraskScoresWidget data={undefined} />);
  expect(screen.getAllByTestId(SKELETON_LOADING_TEST_ID)).toHaveLength(6);

  rerender(
    <BraskScoresWidget
      data={{ mobility: unknown, stability: { score: 81, prevScore: 85 }, posture: unknown }}
    />,
  );
  expect(screen.queryByTestId(SKELETON_LOADING_TEST_ID)).toBeNull();
  screen.getByRole('button', { name: 'Mobility -- %' });
  screen.getByRole('button', { name: 'Stability 81 %' });
  screen.getByLabelText('Gone down');
});

test.each<[Partial<MetricTrendProps>, string]>([
  [{ scoreToDisplay: 'delta' }, '5 %'],
  [{ scoreToDisplay: 'newScore' }, '55 %'],
  [{ scoreToDisplay: 'none' }, ''],
])('a trend with %o', (props, text) => {
  const trend = (prevScore: number | null) => (
    <MetricTrend
      newScore={55}
      prevScore={prevScore}
      arrowSize="base"
      scoreToDisplay="none"
      {...props}
    />
  );
  const { container, rerender } = render(trend(60));
  expect(container.textContent).toBe(text);
  screen.getByLabelText('Gone down');

  for (const nothingToCompare of [55, null]) {
    rerender(trend(nothingToCompare));
    expect(container.childElementCount).toBe(0);
  }
});

test('a checkbox tells its new value, unless it is disabled', () => {
  const onPress = vi.fn();
  const { rerender } = render(<BraskCheckbox selected onPress={onPress} />);
  fireEvent.click(screen.getByTestId('brask-checkbox'));
  rerender(<BraskCheckbox selected disabled onPress={onPress} />);
  fireEvent.click(screen.getByTestId('brask-checkbox'));

  expect(onPress.mock.calls).toEqual([[false]]);
});

test('a row of the list leads on only while it can', () => {
  const onPress = vi.fn();
  const figure = { biometricDataPairs: [{ value: '52', unit: '%' }] };
  render(
    <BraskList
      itemProps={[
        { title: 'Hips', testID: 'hips', ...figure, onPress },
        { title: 'Trunk', testID: 'trunk', ...figure, onPress, disabled: true },
        { title: 'Knees', testID: 'knees', ...figure },
      ]}
    />,
  );
  const rows = ['hips', 'trunk', 'knees'].map((name) => screen.getByTestId(name));
  rows.forEach((row) => fireEvent.click(row));

  expect(onPress).toHaveBeenCalledTimes(1);
  expect(rows.map((row) => row.querySelector('svg') !== null)).toEqual([true, false, false]);
});

test('the program is explained by the lowest score, and closed by its button', () => {
  const onClose = vi.fn();
  const { rerender } = render(
    <YourProgramModal visible onClose={onClose} lastSessionDataResult={undefined} />,
  );
  expect(screen.queryByRole('button')).toBeNull();

  const result = assessmentOn('2026-05-29', { regions: { hipsMobility: 52 } });
  rerender(<YourProgramModal visible onClose={onClose} lastSessionDataResult={result} />);
  screen.getByText('Your program: Hip mobility');
  screen.getByText('In your last assessment, hip mobility had your lowest score: 52%.');
  fireEvent.click(screen.getByRole('button', { name: 'Got it' }));
  expect(onClose).toHaveBeenCalledTimes(1);
});
