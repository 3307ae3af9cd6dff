import { nativeModule } from '../nativeModule';

/**
 * Experiments. Both operations answer the account's treatment, such as "T1", or "C" in the control group,
 * and record that it was asked for.
 */
export interface CohortixModule {
  /** Answers at once, from the treatments that the phone has kept. */
  getTreatmentAndRecordTrigger(experimentId: string): Promise<string>;
  getTreatmentAndRecordTriggerAfterCacheUpdated(experimentId: string): Promise<string>;
}

export const NativeCohortix = nativeModule<CohortixModule>('RivuzeCohortix');
