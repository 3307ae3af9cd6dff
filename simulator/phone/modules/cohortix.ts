import type { CohortixModule } from '#native';
import { simulatedState } from '#simulator/state';

import { simulateModule } from '../bridge/simulateModule';
import { DEFAULT_ARMS } from './defaultArms';

const CONTROL = 'C';
const TRIGGERS_KEPT = 100;

const treatments = simulatedState<Record<string, string>>('phone.experiments', () => ({}));
const triggers = simulatedState<string[]>('phone.experiments.triggers', () => [], {
  fleeting: true,
});

const assigned = () => ({ ...DEFAULT_ARMS, ...treatments.get() });

const treatmentOf = (experimentId: string) =>
  new Map(Object.entries(assigned())).get(experimentId) ?? CONTROL;

async function trigger(experimentId: string) {
  triggers.update((earlier) => [...earlier, experimentId].slice(-TRIGGERS_KEPT));
  return treatmentOf(experimentId);
}

simulateModule<CohortixModule>(
  'RivuzeCohortix',
  { getTreatmentAndRecordTrigger: trigger, getTreatmentAndRecordTriggerAfterCacheUpdated: trigger },
  { subjectOf: String },
);

export const experiments = {
  /** An experiment's arm: the one that was set, else that of `DEFAULT_ARMS`, else "C". */
  treatmentOf,
  setTreatment(experimentId: string, treatment: string) {
    treatments.update((all) => ({ ...all, [experimentId]: treatment }));
  },
  /** The experiments that the application has asked for, oldest first. */
  triggers: (): readonly string[] => triggers.get(),
  /** The experiments that have an arm or have been asked for. */
  ids: () => [...new Set([...Object.keys(assigned()), ...triggers.get()])],
};
