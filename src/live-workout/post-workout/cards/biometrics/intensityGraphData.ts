import type { ComponentProps } from 'react';

import { available, type ActivityWorkoutSession, type IntensityLevel } from '#activity/data';
import type { ActivityIntensityGraph } from '#activity/graphs';
import {
  DEFAULT_HAS_OMIT_FEATURE_STATUS,
  DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS,
  type FeatureStatusValue,
} from '#biometrics/data';

type GraphData = ComponentProps<typeof ActivityIntensityGraph>['data'];

function entryOf(
  points: FeatureStatusValue<number> | undefined,
  duration: FeatureStatusValue<number> | undefined,
  intensity: IntensityLevel,
): GraphData['light'] {
  const missing = [points, duration].find((feature) => feature?.featureStatus !== 'Available');
  if (points?.featureStatus === 'Available' && duration?.featureStatus === 'Available') {
    return available({
      score: points.value,
      amount: duration.value,
      unit: 'Duration_Milliseconds',
      intensity,
    });
  }
  return missing?.featureStatus === 'Unavailable'
    ? DEFAULT_HAS_UNAVAILABLE_FEATURE_STATUS
    : DEFAULT_HAS_OMIT_FEATURE_STATUS;
}

/** Points and time at each intensity. Of a workout, nobody counts the sitting. */
export function createIntensityGraphData(session: ActivityWorkoutSession | null): GraphData {
  return {
    intense: entryOf(session?.intenseActivityScore, session?.intenseActivityDuration, 'High'),
    moderate: entryOf(session?.moderateActivityScore, session?.moderateActivityDuration, 'Medium'),
    light: entryOf(session?.lightActivityScore, session?.lightActivityDuration, 'Low'),
    sedentary: DEFAULT_HAS_OMIT_FEATURE_STATUS,
  };
}
