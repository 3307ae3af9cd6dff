/*
 * Shows the assistant's invitation card in a section of its own.
 */
import { SayraFTUECard } from '#identity/assistant';

import { Section } from '../parts';

export default function AssistantGallery() {
  return (
    <Section title="Invitation">
      <SayraFTUECard />
    </Section>
  );
}
