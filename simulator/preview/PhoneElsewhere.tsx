/*
 * Fills the page while another tab holds the phone, and offers one button that takes the phone
 * over to this tab.
 */
import { takePhoneFromOtherPages } from './holdPhone';
import { Action, Actions, Section } from './panel/controls';

export function PhoneElsewhere() {
  return (
    <main className="preview">
      <Section title="This phone is open in another tab">
        <p>There is one phone, and it goes on here as soon as that tab is closed.</p>
        <Actions>
          <Action label="Use it here" onPress={takePhoneFromOtherPages} />
        </Actions>
      </Section>
    </main>
  );
}
