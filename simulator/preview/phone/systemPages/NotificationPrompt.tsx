import { simulatedPhone } from '#simulator/phone';

import { displayName } from '../../../../app.json';
import { SystemSheet } from './SystemSheet';

export function NotificationPrompt() {
  const { notifications } = simulatedPhone;
  if (!notifications.isPromptOpen()) return null;

  return (
    <SystemSheet title={`Allow notifications from ${displayName}?`}>
      <p>You can change this later in the phone’s settings.</p>
      <footer>
        <button type="button" onClick={() => notifications.answerPrompt(false)}>
          Don’t allow
        </button>
        <button type="button" onClick={() => notifications.answerPrompt(true)}>
          Allow
        </button>
      </footer>
    </SystemSheet>
  );
}
