import {
  commonInit,
  commonManifestStore,
  dispatch,
  getState,
  initializeStatumFromManifests,
} from '#core/store';

/** Creates a new store, as after a start. */
export function startStore(): void {
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
}

export const bandInStore = () => getState().common?.accessory.toObject();
