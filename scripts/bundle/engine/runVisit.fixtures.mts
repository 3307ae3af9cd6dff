import type { Visit } from '#simulator/native-shell';
import { simulatedPhone } from '#simulator/phone';

/**
 * Presses an application's button, which shows what the application has found, and checks the text.
 */
export const press: Visit = {
  prepare: () => simulatedPhone.storage.set('milk', 'two litres'),
  async walk(hand, { tell }) {
    await hand.see(/^ready/);
    tell(hand.read());
    await hand.press('Go');
    await hand.see('gone');
  },
};
