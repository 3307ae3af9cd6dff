// The domain's slice of the store, which is empty so far.

export const featureGateStoreReducer = (state: undefined): undefined => state;

export const featureGateStoreActionCreators = {};

export const shouldHandleAction = (): boolean => false;

declare module '#core/store' {
  interface DomainSlices {
    featureGateDomain: undefined;
  }
}
