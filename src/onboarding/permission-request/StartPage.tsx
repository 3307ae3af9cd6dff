import { usePageEvent } from '#core/navigation';
import { OobeWaitingPage } from '#onboarding/frame';
import type { OobeStepProps } from '#onboarding/progress';

import type { StepData } from './PermissionRequestWorkflowMediator';

export function StartPage({ send }: OobeStepProps<StepData>) {
  usePageEvent('didFocus', () => void send('onStepComplete', { key: 'Start' }));
  return <OobeWaitingPage />;
}
