import { render, screen } from '@testing-library/react';
import { Text } from 'react-native-svg';
import { expect, test } from 'vitest';

import { BiometricGenericBarGraph, RivuzeGenericBarGraph } from '#biometrics/graphs';
import { resizeWindow } from '#simulator/testing';

import { pointsOf, readLabels } from '../graphs.fixtures';
import { getTickValues, getYInterval } from './ticks';

const readSize = () =>
  ['width', 'height'].map((side) => Number(document.querySelector('svg')?.getAttribute(side)));

test.each([
  [49.9, 20],
  [50, 50],
  [100, 50],
  [100.1, 100],
  [0, 100],
  [null, 100],
])('up to %s the interval is %s', (largest, interval) => {
  expect(getYInterval(pointsOf(-3, largest))).toBe(interval);
});

test.each([
  [0, 10, 3, [0, 3, 6, 9, 10]],
  [0, 10, 5, [0, 5, 10]],
  [0, 1, 0.2, [0, 0.2, 0.4, 0.6, 0.8, 1]],
  [0, 10, null, [0, 10]],
  [0, 10, NaN, [0, 10]],
  [0, 10, -1, [0, 10]],
  [20, 10, 5, [20, 10]],
  [0, 1e9, 0.001, [0, 1e9]],
])('from %s to %s by %s', (lower, upper, interval, ticks) => {
  expect(getTickValues({ lower, upper, interval })).toEqual(ticks);
});

test.each([
  [200, 200],
  [150, 180],
])('numbered bars that should be %s high are %s high', (chartHeight, height) => {
  resizeWindow({ width: 400 });
  render(
    <BiometricGenericBarGraph
      data={pointsOf(12, 35)}
      graphDomain={{ xAxis: { lower: 1, upper: 4 } }}
      barLabelFormatter={({ y }) => `${y}!`}
      chartHeight={chartHeight}
    />,
  );

  expect(readSize()).toEqual([400, height]);
  expect(readLabels()).toBe('1 2 0 20 40 12! 35!');
});

test('two named bars stay apart on a narrow phone, beside a target and under its legend', () => {
  resizeWindow({ width: 320 });
  const places: number[] = [];
  render(
    <RivuzeGenericBarGraph
      data={pointsOf(118, 172)}
      xAxisLabels={['Before', 'Now']}
      graphDomain={{ xAxis: { lower: 1, upper: 2 }, yAxis: { lower: 0, upper: 200 } }}
      targetLine={{ value: 150, legendName: 'Goal' }}
      domainPadding={100}
      barLabelFormatter={({ y }) => `${y} pts`}
      barLabels={({ point, text, x }) => {
        places[point.x - 1] = x;
        return <Text>{text}</Text>;
      }}
    />,
  );

  expect(readSize()).toEqual([317, 222]);
  expect(places).toEqual([49 + 219 / 4, 317 - 49 - 219 / 4]);
  expect(readLabels()).toBe('Before Now 0 200 150 118 pts 172 pts');
  screen.getByRole('img', { name: 'Before: 118 pts. Now: 172 pts' });
  screen.getByText('Goal');
});
