import type { DomainActionCreators, ManifestsByStoreField } from './RootDomainState';

/** Where two domains have a creator of one name, the later domain's counts. */
export function getRivuzeActionCreators(manifests: ManifestsByStoreField): DomainActionCreators {
  // oxlint-disable-next-line typescript/no-unsafe-return -- Each domain declares its own creators.
  return Object.assign({}, ...Object.values(manifests).map(({ store }) => store?.actionCreators));
}
