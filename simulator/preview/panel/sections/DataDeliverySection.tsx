import { simulatedDataDelivery } from '#simulator/cloud';

import { Action, Actions, Lines, Section } from '../controls';

export function DataDeliverySection() {
  const requests = simulatedDataDelivery.requests();

  return (
    <Section title="Data downloads" status={requests.at(-1)?.status}>
      <Lines
        lines={requests.map(({ personId, status }) => `${personId}: ${status}`)}
        whenEmpty="Nobody has asked for a copy of their data."
      />
      <Actions>
        <Action
          label="Finish preparing"
          disabled={requests.every(({ status }) => status === 'Completed')}
          onPress={simulatedDataDelivery.complete}
        />
      </Actions>
    </Section>
  );
}
