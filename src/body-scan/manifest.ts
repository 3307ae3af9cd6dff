import { placeholderManifest } from '#core/manifest';

export const rivuzeVbcManifest = placeholderManifest('RivuzeVbc', 'vbcDomain');

declare module '#core/store' {
  interface DomainSlices {
    vbcDomain: undefined;
  }
}
