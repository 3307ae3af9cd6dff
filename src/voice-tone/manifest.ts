import { placeholderManifest } from '#core/manifest';

export const verrinManifest = placeholderManifest('Verrin', 'verrinDomain');

declare module '#core/store' {
  interface DomainSlices {
    verrinDomain: undefined;
  }
}
