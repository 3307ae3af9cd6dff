/*
 * Sends links to the simulated application, either typed or picked from ready examples, and lists
 * those the application itself has opened. The examples are built once, at import, from the host
 * and prefix in the simulated settings.
 */
import { simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import { simulatedApplication } from '../../simulatedApplication';
import { Action, Actions, Entry, Lines, Section } from '../controls';

const { deepLinksHost, deepLinksUriPrefix } = simulatedSettings;
const TO_THE_HUB = `https://${deepLinksHost}/deeplink/v1/data`;

/**
 * The hub link travels as a value inside the e-mail link's query, so it has to be encoded: its
 * "://" becomes "%3A%2F%2F".
 */
const EXAMPLES = {
  'Direct link': TO_THE_HUB,
  'E-mail link': `https://${deepLinksHost}/gp/r.html?C=spring&U=${encodeURIComponent(TO_THE_HUB)}`,
  'Own scheme': `${deepLinksUriPrefix}main/settings`,
};

export function LinksSection() {
  return (
    <Section title="Links">
      <Entry label="Link" actionLabel="Tap" onSubmit={simulatedApplication.openLink} />
      <Actions>
        {Object.entries(EXAMPLES).map(([label, url]) => (
          <Action key={label} label={label} onPress={() => simulatedApplication.openLink(url)} />
        ))}
      </Actions>
      <Lines lines={simulatedPhone.links.opened()} whenEmpty="The application has opened none." />
    </Section>
  );
}
