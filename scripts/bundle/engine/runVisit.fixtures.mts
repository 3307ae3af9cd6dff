import type { Visit } from '#simulator/native-shell';
import { simulatedPhone } from '#simulator/phone';

/** Presses the button of an application that says what it has found, and sees what that says then. */
export const press: Visit = {
  prepare: () => simulatedPhone.storage.set('milk', 'two litres'),
  async walk(hand, { tell }) {
    await hand.see(/^ready/);
    tell(hand.read());
    await hand.press('Go');
    await hand.see('gone');
  },
};
