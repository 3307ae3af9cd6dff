/*
 * Takes the simulated phone online or offline with one switch, which reads its position from the
 * network itself.
 */
import { simulatedPhone } from '#simulator/phone';

import { Section, Switch } from '../controls';

export function NetworkSection() {
  const { network } = simulatedPhone;

  return (
    <Section title="Network">
      <Switch
        label="Online"
        isOn={network.isOnline()}
        onChange={(isOn) => (isOn ? network.goOnline() : network.goOffline())}
      />
    </Section>
  );
}
