import { placeholderManifest, type DomainManifest } from '#core/manifest';

import { labActionCreators } from './actions';
import { labReducer, shouldHandleAction } from './store';

export const myLabsManifest = {
  ...placeholderManifest('MyLabs'),
  store: {
    domainFieldName: 'labDomain',
    reducer: labReducer,
    actionCreators: labActionCreators,
    shouldHandleAction,
  },
} satisfies DomainManifest;
