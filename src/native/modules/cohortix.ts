import { nativeModule } from '../nativeModule';

/**
 * Experiments. Both functions return the account's treatment, such as "T1", or "C" in the control
 * group, and record that it was requested.
 */
export interface CohortixModule {
  /** Returns a treatment at once, from those that the phone has stored. */
  getTreatmentAndRecordTrigger(experimentId: string): Promise<string>;
  getTreatmentAndRecordTriggerAfterCacheUpdated(experimentId: string): Promise<string>;
}

export const NativeCohortix = nativeModule<CohortixModule>('RivuzeCohortix');
