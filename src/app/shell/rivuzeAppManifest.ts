import { placeholderManifest } from '#core/manifest';

import { baseManifest } from './baseManifest';

/** The shell as the registry lists it: `baseManifest`, with the application's own slice. */
export const rivuzeAppManifest = {
  ...baseManifest,
  store: placeholderManifest(baseManifest.name, 'appDomain').store,
};

declare module '#core/store' {
  interface DomainSlices {
    appDomain: undefined;
  }
}
