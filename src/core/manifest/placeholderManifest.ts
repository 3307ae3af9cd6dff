import type { DomainManifest } from './DomainManifest';
import type { StoreDescriptor } from './StoreDescriptor';

interface PlaceholderWithSlice extends DomainManifest {
  store: StoreDescriptor<undefined>;
}

/**
 * Holds the place of a domain that others already name and nobody has built yet. It has no pages,
 * and its slice accepts no action, so that its field of the root state stays unset.
 */
export function placeholderManifest(name: string): DomainManifest;
export function placeholderManifest(name: string, domainFieldName: string): PlaceholderWithSlice;
export function placeholderManifest(name: string, domainFieldName?: string): DomainManifest {
  const manifest = { name, pages: {}, debugPages: {} };
  if (domainFieldName === undefined) return manifest;

  return {
    ...manifest,
    store: {
      domainFieldName,
      reducer: () => undefined,
      shouldHandleAction: () => false,
      actionCreators: {},
    },
  };
}
