import { vi } from 'vitest';

import { aiwMetricsClient } from '#camera-workouts/base';
import { AiwLogger } from '#camera-workouts/vocabulary';

import type { Reports } from './services';

/** The analytics keep what they were told. */
export const createReports = () => ({
  logger: AiwLogger,
  metrics: { client: aiwMetricsClient },
  analyticsEventLogger: {
    logInteraction: vi.fn<Reports['analyticsEventLogger']['logInteraction']>(),
    logMediaPlaybackError: vi.fn<Reports['analyticsEventLogger']['logMediaPlaybackError']>(),
    status: {
      logOrchestratorStatus:
        vi.fn<Reports['analyticsEventLogger']['status']['logOrchestratorStatus']>(),
    },
  },
});
