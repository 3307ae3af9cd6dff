import { onAppStateChange } from '#native';
import { platformLogEvent } from '#platform/analytics';
import { RivuzeCohortix } from '#platform/configuration';

import { runUnawaited } from '../runUnawaited';

/** Experiments whose treatment is reported in every session. At present there are none. */
const REPORTED_EXPERIMENTS: readonly string[] = [];

async function reportExperimentalCohortixsAnalytics(ids: readonly string[]): Promise<void> {
  await Promise.all(
    ids.map(async (cohortixId) => {
      const cohortixTreatment = await RivuzeCohortix.getTreatmentAndRecordTrigger(cohortixId);
      await platformLogEvent('cohortix_session', { cohortixId, cohortixTreatment });
    }),
  );
}

/** Reports the treatments now, and at each return to the foreground. */
export function initializeExperimentCohortixAnalyticsReporting(ids = REPORTED_EXPERIMENTS): void {
  if (ids.length === 0) return;

  const report = () =>
    runUnawaited('Reporting the experiments', () => reportExperimentalCohortixsAnalytics(ids));
  report();
  onAppStateChange((status) => {
    if (status === 'active') report();
  });
}
