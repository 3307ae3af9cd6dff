import { simulatedPhone } from '#simulator/phone';

import { displayName } from '../../../../app.json';
import { ConsentSheet } from './ConsentSheet';

export function NotificationPrompt() {
  const { answerPrompt, isPromptOpen } = simulatedPhone.notifications;
  if (!isPromptOpen()) return null;
  return <ConsentSheet title={`Allow notifications from ${displayName}?`} answer={answerPrompt} />;
}
