import type { PageHandle } from '#core/navigation';
import type { OobeStepProps } from '#onboarding/progress';

export interface PairingStepData {
  /** The page that reports. If it was left meanwhile, its report is ignored. */
  page: PageHandle;
}

export type PairingStepProps = OobeStepProps<PairingStepData>;
