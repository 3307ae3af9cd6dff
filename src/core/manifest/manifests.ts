import type { DomainManifest } from './DomainManifest';

let manifests: readonly DomainManifest[] | undefined;

/** Sets the manifests at the start. Code below the registry can't import it. */
export function registerManifests(list: Iterable<DomainManifest>): void {
  const registered = [...list];
  const names = registered.map(({ name }) => name);
  const takenTwice = names.find((name, index) => names.indexOf(name) !== index);
  if (takenTwice !== undefined) throw new Error(`Two manifests are named "${takenTwice}".`);

  manifests = registered;
}

/** Every domain's manifest, in the registry's order. */
export function getManifests(): readonly DomainManifest[] {
  if (!manifests) throw new Error('manifests are not registered yet.');
  return manifests;
}
