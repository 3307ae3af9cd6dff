import { expect, test } from 'vitest';

import { available, parseActivityWorkoutSessionVerbose } from '#activity/data';
import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS as OMIT,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS as UNAVAILABLE,
} from '#biometrics/data';

import { createIntensityGraphData } from './intensityGraphData';

test.each([
  [available(5), available(60_000), 'Available'],
  [available(5), UNAVAILABLE, 'Unavailable'],
  [OMIT, UNAVAILABLE, 'Omit'],
])('points %j and time %j are drawn as %s', (lightActivityScore, lightActivityDuration, status) => {
  const run = parseActivityWorkoutSessionVerbose(
    true,
    'run',
    null,
    '2025-06-12T10:00',
    '2025-06-12T10:30',
    '1',
    'Running',
    'Manual',
  );
  const data = createIntensityGraphData(
    run && { ...run, lightActivityScore, lightActivityDuration },
  );
  expect(data.light.featureStatus).toBe(status);
  expect(data.sedentary).toBe(OMIT);
});
