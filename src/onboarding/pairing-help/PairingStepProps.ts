import type { PageHandle } from '#core/navigation';
import type { OobeStepProps } from '#onboarding/progress';

export interface PairingStepData {
  /** The page that reports. Once it has been left, its report moves nothing. */
  page: PageHandle;
}

export type PairingStepProps = OobeStepProps<PairingStepData>;
