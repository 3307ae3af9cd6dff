import { simulatedPhone } from '#simulator/phone';

import { displayName } from '../../../../app.json';
import { SystemSheet } from './SystemSheet';

export function HealthStorePrompt() {
  const { prompt } = simulatedPhone.healthStore;
  if (!prompt.isOpen()) return null;

  return (
    <SystemSheet title={`Allow ${displayName} to use your health data?`}>
      <p>A real iPhone has a switch here for each kind of data.</p>
      <p>You can change this later in the phone’s settings.</p>
      <footer>
        <button type="button" onClick={() => prompt.answer(false)}>
          Don’t allow
        </button>
        <button type="button" onClick={() => prompt.answer(true)}>
          Allow
        </button>
      </footer>
    </SystemSheet>
  );
}
