import { useEffect, useEffectEvent } from 'react';

import { createMetrics } from '#platform/metrics';

const recorder = createMetrics({
  serviceName: 'FitnessHubPage',
  metrics: {
    FitnessHubMount: ['Count'],
    PersonalizedCardMount: ['Count'],
    WeeklyContentSectionMount: ['Count'],
    HeroMetricCardsMount: ['Count'],
    NutritionComponentMount: ['Count'],
    PfpEditPlanMount: ['Count'],
  },
});

type HubMethod = Parameters<typeof recorder.recordCounter>[0];

/** Counts a part of the hub once, when it's first shown. */
export function useComponentMountMetric(method: HubMethod, count = 1): void {
  const recordMount = useEffectEvent(() => recorder.recordCounter(method, 'Count', count));
  useEffect(() => recordMount(), []);
}
