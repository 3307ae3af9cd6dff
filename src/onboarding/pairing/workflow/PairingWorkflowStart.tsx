import { usePageEvent, usePageHandle } from '#core/navigation';
import { OobeWaitingPage } from '#onboarding/frame';
import type { PairingStepProps } from '#onboarding/pairing-help';

/** Shows while the mediator finds the first page that is needed. */
export function PairingWorkflowStart({ send }: PairingStepProps) {
  const page = usePageHandle();
  usePageEvent('didFocus', () => void send('onStepComplete', { page }));

  return <OobeWaitingPage />;
}
