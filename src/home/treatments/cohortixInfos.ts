import type { CohortixInfo } from './CohortixInfo';
import {
  LaunchCohortixInfoFactory,
  StandardCohortixInfoFactory,
  type LaunchExperiment,
  type StandardExperiment,
} from './infoFactories';
import { pinnedFitnessContent } from './pinnedFitnessContent';

export const PinnedMetricCardConfigCohortixKey = 'PinnedMetricCardConfigCohortixKey';

const standardCohortixs: readonly StandardExperiment[] = [
  {
    key: PinnedMetricCardConfigCohortixKey,
    productionId: '',
    nonProductionId: 'RIVUZE_APP_HOMEPAGE_385814',
  },
];
const customCohortixs: readonly CohortixInfo[] = [pinnedFitnessContent];
const launchCohortixs: readonly LaunchExperiment[] = [];

/** Experiments of the home page's screens. */
export const cohortixInfos: readonly CohortixInfo[] = [
  ...standardCohortixs.map(StandardCohortixInfoFactory.buildInfo),
  ...customCohortixs,
  ...launchCohortixs.map(LaunchCohortixInfoFactory.buildInfo),
];

/**
 * Experiments of the home page as a domain, asked whenever the feed loads. There are none at
 * present.
 */
export const domainCohortixInfos: readonly CohortixInfo[] = [];
