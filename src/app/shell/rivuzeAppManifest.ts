import type { DomainManifest } from '#core/manifest';
import { settingsDebugPages, settingsPages, startSettings } from '#settings/pages';
import { deleteStoredSettings } from '#settings/stored';

import { baseManifest } from './baseManifest';
import { appDomainActionCreators, rootReducer, shouldHandleAction } from './store';

/**
 * The shell's manifest for the registry: `baseManifest` with the settings and the application's
 * slice.
 */
export const rivuzeAppManifest = {
  ...baseManifest,
  pages: { ...baseManifest.pages, ...settingsPages },
  debugPages: { ...baseManifest.debugPages, ...settingsDebugPages },
  initialize: startSettings,
  onAppDataDeletionRequested: (scope) =>
    Promise.all([baseManifest.onAppDataDeletionRequested(scope), deleteStoredSettings(scope)]),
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
