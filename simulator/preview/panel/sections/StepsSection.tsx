import { simulatedPhone } from '#simulator/phone';

import { Lines, Section } from '../controls';

const STEPS_SHOWN = 50;

export function StepsSection() {
  const latest = simulatedPhone.steps.list().slice(-STEPS_SHOWN).toReversed();

  return (
    <Section title="Calls and requests" status="Newest first">
      <Lines isLong lines={latest} whenEmpty="The application has asked for nothing yet." />
    </Section>
  );
}
