import { PFP_PHASES, type PfpPhase } from '#fitness-plan';
import { createPersonMemory } from '#platform/authentication';
import { getFeatureTreatments, isForQAProgram } from '#platform/configuration';
import { isStoreBuild, isYoungerThan, ONE_DAY_MS } from '#platform/utilities';

import { getStoredFgsOverrides } from './featureGateOverrides';
import { PfpLog } from './log';

/** The gate whose treatment is the phase. A tester's override is kept under the same name. */
export const PFP_FEATURE = 'PersonalizedFitnessPlans';

const TREATMENTS: Readonly<Record<string, PfpPhase>> = {
  C: 'DISABLED',
  T1: 'ALPHA',
  T2: 'BETA 1',
  T3: 'BETA 2',
  T4: 'BETA 3',
  T5: 'BETA 4',
};

/** Whether testers' settings count: a chosen phase, stage or metric. */
export const isTestingBuild = (): boolean => !isStoreBuild();

async function findChosenPhase(): Promise<PfpPhase | undefined> {
  if (!isTestingBuild()) return undefined;
  const chosen = (await getStoredFgsOverrides())[PFP_FEATURE];
  return PFP_PHASES.find((phase) => phase === chosen);
}

async function findPhase(): Promise<PfpPhase> {
  const chosen = await findChosenPhase();
  if (chosen) return chosen;

  const { treatmentData } = await getFeatureTreatments({ features: [{ name: PFP_FEATURE }] });
  const treatment = treatmentData[PFP_FEATURE];
  if (!treatment) return 'DISABLED';
  const phase = TREATMENTS[treatment];
  if (!phase) PfpLog.warn(`No phase of the plan is known for the treatment ${treatment}.`);
  return phase ?? 'DISABLED';
}

interface Known {
  phase?: PfpPhase;
  lookUp?: Promise<PfpPhase>;
  lookedUpAt?: number;
}

const memory = createPersonMemory<Known>(() => ({}));

/**
 * The person's phase. It's looked up once a day, by whoever asks first, and again while the plan is
 * off: the service may not have answered yet. Rejects when the person changes meanwhile.
 */
async function getMajorPfpVersion(): Promise<PfpPhase> {
  const known = memory.get();
  if (!isYoungerThan(known.lookedUpAt ?? 0, ONE_DAY_MS)) {
    known.lookUp = undefined;
    known.lookedUpAt = Date.now();
  }
  known.lookUp ??= memory.load(findPhase, (phase, held) => ({ ...held, phase }));
  try {
    const phase = await known.lookUp;
    if (phase === 'DISABLED') memory.get().lookUp = undefined;
    return phase;
  } catch (error) {
    known.lookUp = undefined;
    throw error;
  }
}

/** The phase as far as it's known now. It's off until somebody has awaited it. */
const getCachedMajorPfpVersion = (): PfpPhase => memory.get().phase ?? 'DISABLED';

/** Whether the person tries the plan out for the makers. The plan's start awaits it. */
const fetchQaDebugFeaturesEnabled = (): Promise<boolean> => isForQAProgram();

export const fgsClient = {
  getMajorPfpVersion,
  getCachedMajorPfpVersion,
  fetchQaDebugFeaturesEnabled,
};

const rank = (phase: PfpPhase): number => PFP_PHASES.indexOf(phase);

// These functions await the phase, for code that loads or changes data.

export const isPfpEnabled = async (): Promise<boolean> =>
  (await getMajorPfpVersion()) !== 'DISABLED';

export const isPfpVersionBefore = async (phase: PfpPhase): Promise<boolean> =>
  rank(await getMajorPfpVersion()) < rank(phase);

export const isPfpVersionAtMost = async (phase: PfpPhase): Promise<boolean> =>
  rank(await getMajorPfpVersion()) <= rank(phase);

export const isPfpVersionAtLeast = async (phase: PfpPhase): Promise<boolean> =>
  rank(await getMajorPfpVersion()) >= rank(phase);

// These functions read the phase from memory, for components. Await the phase before drawing them.

export const isCachedPfpVersionBefore = (phase: PfpPhase): boolean =>
  rank(getCachedMajorPfpVersion()) < rank(phase);

export const isCachedPfpVersionAtMost = (phase: PfpPhase): boolean =>
  rank(getCachedMajorPfpVersion()) <= rank(phase);

export const isCachedPfpVersionAtLeast = (phase: PfpPhase): boolean =>
  rank(getCachedMajorPfpVersion()) >= rank(phase);
