import { simulatedPhone } from '#simulator/phone';

import { displayName } from '../../../../app.json';
import { ConsentSheet } from './ConsentSheet';

export function HealthStorePrompt() {
  const { answer, isOpen } = simulatedPhone.healthStore.prompt;
  if (!isOpen()) return null;
  return (
    <ConsentSheet title={`Allow ${displayName} to use your health data?`} answer={answer}>
      <p>A real iPhone has a switch here for each kind of data.</p>
    </ConsentSheet>
  );
}
