import { List } from 'immutable';

import type { DomainManifest } from '#core/manifest';
import { initializeStatumFromManifests, type StoreRegistry } from '#core/store';
import { ulvetManifest } from '#manifest/ulvet';

/** Every domain of the application. Hooks run, and pages are merged, in this order. */
export const allManifestsList = List<DomainManifest>([ulvetManifest]);

/** The domains that keep state. Their slices see each action in this order. */
const storeRegistry = {
  ulvetDomain: ulvetManifest,
} satisfies StoreRegistry;

export function initializeRivuzeStore(): void {
  initializeStatumFromManifests(storeRegistry);
}
