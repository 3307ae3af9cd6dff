import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { createLoadLatencyTracker } from './createLoadLatencyTracker';

const { appState, metrics } = simulatedPhone;

test('a load is recorded once, and not at all when the person has left meanwhile', async () => {
  const left = createLoadLatencyTracker({ metricName: 'Recipe' });
  appState.set('background');
  appState.set('active');
  left.recordLatency();

  const seen = createLoadLatencyTracker({ metricName: 'Workout' });
  seen.recordLatency();
  seen.recordLatency();
  const recorded = () => metrics.list().filter(({ metric }) => metric === 'Latency');
  await expect.poll(() => JSON.stringify(recorded())).toContain('Workout');
  expect(recorded()).toHaveLength(1);
});
