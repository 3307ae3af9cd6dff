import { Record as ImmutableRecord } from 'immutable';

import type { DomainAction } from '#core/manifest';

import type { DomainSlices, ManifestsByStoreField, RootDomainState } from './RootDomainState';

/**
 * Passes each action to the slices that accept it. If none does, the root stays the same object.
 */
export function getRivuzeRootReducer(manifests: ManifestsByStoreField) {
  const entries = Object.entries(manifests);
  // The record's fields come from the map, as it would silently drop an unknown one.
  const createRoot = ImmutableRecord<Partial<DomainSlices>>(
    Object.fromEntries(entries.map(([field]) => [field, undefined])),
    'RootDomainState',
  );

  return (state: RootDomainState | undefined, action: DomainAction): RootDomainState => {
    let root = state ?? createRoot();
    for (const [field, { store }] of entries) {
      if (store?.shouldHandleAction(action)) {
        root = root.setIn([field], store.reducer(root.get(field, undefined), action));
      }
    }
    return root;
  };
}
