import { getManifests, registerManifests } from '#core/manifest';
import { requestFeedReload } from '#home/feed';
import { createSimulatedDomains, domainTroubles } from '#simulator/domains';

/**
 * Adds the simulated domains. Call it right after `initializeApp`: home reads the manifests a
 * moment later, once its code has loaded.
 */
export function addSimulatedDomains(): void {
  const { simulatedFeed } = parent.window;
  const domains = createSimulatedDomains({ count: simulatedFeed.countDomains() });
  for (const name of domains.names) domains.setTrouble(name, simulatedFeed.troubleOf(name));
  registerManifests([...getManifests(), ...domains.manifests]);

  simulatedFeed.attach({
    ...domains,
    troubles: domainTroubles,
    bringCard(name) {
      domains.addCard(name);
      requestFeedReload({ domain: name });
    },
  });
}
