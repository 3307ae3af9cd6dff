import type { RecordOf } from 'immutable';

import type { StoreDescriptor } from '#core/manifest';

import type { CommonInitState } from './common/CommonInitState';
import type { CommonActionCreators } from './common/commonManifestStore';

/**
 * The slices by store field. The store knows no domain: each merges its own slice in, beside its
 * reducer, with `declare module '#core/store'`.
 */
export interface DomainSlices {
  common: CommonInitState;
}

/** The action creators of all domains, merged in the same way. */
export interface DomainActionCreators extends CommonActionCreators {}

/** One field for each slice, unset until that slice's reducer first accepts an action. */
export type RootDomainState = RecordOf<Partial<DomainSlices>>;

/** The slices see each action in this map's order. Its key decides a slice's field. */
export type ManifestsByStoreField = Readonly<Record<string, { store?: StoreDescriptor }>>;

/** The registry's map: it doesn't compile with a slice missing, unknown or in another's field. */
export type StoreRegistry = {
  [Field in keyof DomainSlices]: { store: StoreDescriptor<DomainSlices[Field]> };
};
