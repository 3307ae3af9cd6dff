import { simulatedAppUpdate } from '#simulator/cloud';

import { Choice, Section } from '../controls';

export function UpdateSection() {
  return (
    <Section title="Update" status="Asked at start, then hourly">
      <Choice
        label="This build"
        options={simulatedAppUpdate.statuses}
        value={simulatedAppUpdate.status()}
        onChange={simulatedAppUpdate.setStatus}
      />
    </Section>
  );
}
