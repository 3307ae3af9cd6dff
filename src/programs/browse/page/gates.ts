import {
  createCohortixHook,
  isFeatureEnabledForCustomer,
  type ExperimentGate,
} from '#platform/configuration';
import { isDebugBuild, isPreReleaseBuild } from '#platform/utilities';

const gateOf = (alpha: string, beta: string, store: string): ExperimentGate => ({
  alphaCohortix: { cohortixId: alpha, launchTreatment: 'T1' },
  betaCohortix: { cohortixId: beta, launchTreatment: 'T1' },
  storeCohortix: { cohortixId: store, launchTreatment: 'T1' },
});

const SLEEP_SINGLES = gateOf(
  'HORNEX_RIVUZE_608251',
  'HORNEX_RIVUZE_608252',
  'HORNEX_RIVUZE_608254',
);
const MINDFULNESS_SINGLES = gateOf(
  'HORNEX_RIVUZE_611893',
  'HORNEX_RIVUZE_611896',
  'HORNEX_RIVUZE_611897',
);
const SEARCH = gateOf('HORNEX_RIVUZE_449640', 'HORNEX_RIVUZE_449642', 'HORNEX_RIVUZE_449644');

const FOR_ALL = {
  featureIsReadyForAlpha: true,
  featureIsReadyForBeta: true,
  featureIsReadyForStore: true,
};

/** Whether the domains sleep and mindfulness have short sessions, besides their programs. */
export const useIsSleepSinglesEnabled = createCohortixHook(() =>
  isFeatureEnabledForCustomer(SLEEP_SINGLES, FOR_ALL),
);
export const useIsMindfulnessSinglesEnabled = createCohortixHook(() =>
  isFeatureEnabledForCustomer(MINDFULNESS_SINGLES, FOR_ALL),
);

/** Whether search shows. It finds nothing yet, so it's hidden in builds from the store. */
const isSearchEnabledForDogfood = () => isDebugBuild() || isPreReleaseBuild();

export const useIsSearchEnabled = createCohortixHook(
  async () =>
    isSearchEnabledForDogfood() &&
    (await isFeatureEnabledForCustomer(SEARCH, { ...FOR_ALL, featureIsReadyForStore: false })),
);
