import { placeholderManifest } from '#core/manifest';

export const privacyManifest = placeholderManifest('Privacy', 'privacyDomain');

declare module '#core/store' {
  interface DomainSlices {
    privacyDomain: undefined;
  }
}
