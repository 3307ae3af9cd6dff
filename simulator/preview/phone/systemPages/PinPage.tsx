import { simulatedPhone } from '#simulator/phone';

import { SystemSheet } from './SystemSheet';

export function PinPage() {
  const { answer, question } = simulatedPhone.pinDialog;
  const asked = question();
  if (!asked) return null;

  const isSetUp = asked === 'set-up';
  return (
    <SystemSheet title={isSetUp ? 'Set up a PIN' : 'Enter your PIN'}>
      <p>No digits here: say how it went.</p>
      <footer>
        <button type="button" onClick={() => answer('cancel')}>
          Cancel
        </button>
        <button type="button" onClick={() => answer('wrong')}>
          {isSetUp ? 'Let it fail' : 'Wrong'}
        </button>
        <button type="button" onClick={() => answer('right')}>
          {isSetUp ? 'Set it up' : 'Right'}
        </button>
      </footer>
    </SystemSheet>
  );
}
