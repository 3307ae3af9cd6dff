import { simulatedPhone } from '#simulator/phone';

import { simulatedApplication } from '../../simulatedApplication';
import { Entry, Lines, Section } from '../controls';

export function LinksSection() {
  return (
    <Section title="Links">
      <Entry label="Link" actionLabel="Tap" onSubmit={simulatedApplication.openLink} />
      <Lines lines={simulatedPhone.links.opened()} whenEmpty="The application has opened none." />
    </Section>
  );
}
