import { usePageEvent, usePageHandle } from '#core/navigation';
import { OobeWaitingPage } from '#onboarding/frame';
import type { PairingStepProps } from '#onboarding/pairing-help';

/** Shows while the first page is being chosen. */
export function PairingWorkflowStart({ send }: PairingStepProps) {
  const page = usePageHandle();
  usePageEvent('didFocus', () => void send('onStepComplete', { page }));

  return <OobeWaitingPage />;
}
