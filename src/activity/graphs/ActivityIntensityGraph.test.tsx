import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { available, type IntensityLevel } from '#activity/data';

import { ActivityIntensityGraph } from './ActivityIntensityGraph';

const entry = (intensity: IntensityLevel, score: number) =>
  available({ intensity, score, amount: null, unit: 'Duration_Milliseconds' as const });

test('points lost by sitting hang from the line on which the others stand', () => {
  const data = {
    intense: entry('High', 120),
    moderate: entry('Medium', 80),
    light: entry('Low', 40),
    sedentary: entry('None', -34),
  };
  render(<ActivityIntensityGraph timeGranularity="M" data={data} />);

  const bars = screen.getAllByTestId('chart-bar').map((bar) => bar.getAttribute('d') ?? '');
  const [foot] = bars.map((path) => /V([\d.]+)/.exec(path)?.[1]);
  expect(/^M\S+ ([\d.]+)/.exec(bars[3] ?? '')?.[1]).toBe(foot);
  expect(screen.getByText('-34')).toBeDefined();
});
