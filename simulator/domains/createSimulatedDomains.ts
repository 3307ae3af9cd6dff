import type { DomainManifest } from '#core/manifest';
import type { PresentableDataRequest } from '#home/contract';

import { listFeedCards, listHubCards } from './cards';
import { createListener } from './createListener';
import { SUBJECTS } from './subjects';
import type { DomainTrouble } from './troubles';

const LOADS_KEPT = 5000;

/**
 * Domains that bring cards to the feed and the hub: `manager.setManifests(domains.manifests)`.
 * They run inside the application, so each call makes new ones and none is simulated state.
 */
export function createSimulatedDomains({ count = SUBJECTS.length, cardsEach = 50 } = {}) {
  const subjects = SUBJECTS.slice(0, count);
  const names = subjects.map(({ name }) => name);
  const troubles = new Map<string, DomainTrouble | undefined>();
  const news = new Map<string, number>();
  const withCodeLoaded = new Set<string>();
  const loads: { domain: string; key: string; request: PresentableDataRequest }[] = [];

  const manifests = subjects.map((subject, place): DomainManifest => {
    const { name } = subject;
    const behaviour = {
      getTrouble: () => troubles.get(name),
      countNews: () => news.get(name) ?? 0,
      onCodeLoaded: () => void withCodeLoaded.add(name),
      onLoad(request: PresentableDataRequest, key: string) {
        if (loads.push({ domain: name, key, request }) > LOADS_KEPT) loads.shift();
      },
    };
    const feedCards = listFeedCards(subject, place, cardsEach);
    const hubCards = listHubCards(subject, place);

    return {
      name,
      pages: {},
      debugPages: {},
      homePageUpdateListener: createListener(subject, feedCards, behaviour),
      domainHubUpdateListener: createListener(subject, hubCards, {
        ...behaviour,
        countNews: () => 0,
      }),
    };
  });

  return {
    manifests,
    /**
     * The domains' names: "Walking", "Pulse", "Naps" and so on. The keys run from
     * "pct://walking/card1".
     */
    names,
    /**
     * Sets what is wrong with a domain, from its next registration or load on. Without a trouble it
     * is well again.
     */
    setTrouble(name: string, trouble?: DomainTrouble) {
      if (!names.includes(name)) throw new Error(`No simulated domain is named "${name}".`);
      troubles.set(name, trouble);
    },
    /** Adds a card to the domain's feed from its next load on: "News 1". */
    addCard: (name: string) => void news.set(name, (news.get(name) ?? 0) + 1),
    /** The domains whose listener code has been asked for. */
    withCodeLoaded: () => [...withCodeLoaded],
    /** The latest loads of a card, oldest first. */
    loads: () => [...loads],
  };
}
