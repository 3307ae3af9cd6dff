// The domain has its field in the store, and keeps nothing there.

export const featureGateStoreReducer = (state: undefined): undefined => state;

export const featureGateStoreActionCreators = {};

export const shouldHandleAction = (): boolean => false;

declare module '#core/store' {
  interface DomainSlices {
    featureGateDomain: undefined;
  }
}
