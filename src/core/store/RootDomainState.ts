import type { RecordOf } from 'immutable';

import type { StoreDescriptor } from '#core/manifest';

import type { CommonInitState } from './common/CommonInitState';
import type { CommonActionCreators } from './common/commonManifestStore';

/**
 * The slices by store field. The store doesn't know the domains: each adds its own slice beside its
 * reducer, with `declare module '#core/store'`.
 */
export interface DomainSlices {
  common: CommonInitState;
}

/** The action creators of all domains, which are added in the same way. */
export interface DomainActionCreators extends CommonActionCreators {}

/**
 * The root state, with a field for each slice. A field is undefined until its reducer first accepts
 * an action.
 */
export type RootDomainState = RecordOf<Partial<DomainSlices>>;

/** The manifests by store field. The slices get each action in this order. */
export type ManifestsByStoreField = Readonly<Record<string, { store?: StoreDescriptor }>>;

/**
 * The type of the registry's map. It doesn't compile if a slice is missing, unknown or in the wrong
 * field.
 */
export type StoreRegistry = {
  [Field in keyof DomainSlices]: { store: StoreDescriptor<DomainSlices[Field]> };
};
