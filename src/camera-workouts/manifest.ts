import { aiwReducer, shouldHandleAction } from '#camera-workouts/slice';
import { placeholderManifest } from '#core/manifest';

export const aiwManifest = {
  ...placeholderManifest('Aiw'),
  store: {
    domainFieldName: 'aiwDomain',
    reducer: aiwReducer,
    // `aiwActionCreators` stay out of the store's list: movement has a creator of the same name there.
    actionCreators: {},
    shouldHandleAction,
  },
};
