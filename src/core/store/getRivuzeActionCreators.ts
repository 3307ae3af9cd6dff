import type { DomainActionCreators, ManifestsByStoreField } from './RootDomainState';

/** Collects the action creators of all domains. If two have the same name, the later one counts. */
export function getRivuzeActionCreators(manifests: ManifestsByStoreField): DomainActionCreators {
  // oxlint-disable-next-line typescript/no-unsafe-return -- Each domain declares its own creators.
  return Object.assign({}, ...Object.values(manifests).map(({ store }) => store?.actionCreators));
}
