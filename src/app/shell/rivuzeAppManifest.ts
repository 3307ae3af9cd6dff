import type { DomainManifest } from '#core/manifest';
import { settingsPages } from '#settings/pages';

import { baseManifest } from './baseManifest';
import { appDomainActionCreators, rootReducer, shouldHandleAction } from './store';

/** The shell as the registry lists it: `baseManifest`, with the application's own slice. */
export const rivuzeAppManifest = {
  ...baseManifest,
  pages: { ...baseManifest.pages, ...settingsPages },
  uiUpdateListener: {
    name: 'RivuzeAppShell',
    async update(event) {
      try {
        const { manifestUiUpdateListener } = await import('#connectivity/profile');
        await manifestUiUpdateListener.update(event);
      } finally {
        await baseManifest.uiUpdateListener.update(event);
      }
    },
  },
  store: {
    domainFieldName: 'appDomain',
    reducer: rootReducer,
    actionCreators: appDomainActionCreators,
    shouldHandleAction,
  },
} satisfies DomainManifest;
