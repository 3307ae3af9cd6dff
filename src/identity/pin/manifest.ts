import { placeholderManifest } from '#core/manifest';

export const rivuzeIdentityManifest = placeholderManifest('RivuzeIdentity', 'rivuzeIdentityDomain');

declare module '#core/store' {
  interface DomainSlices {
    rivuzeIdentityDomain: undefined;
  }
}
