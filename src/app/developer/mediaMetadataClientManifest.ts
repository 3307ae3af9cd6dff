import { placeholderManifest } from '#core/manifest';

export const mediaMetadataClientManifest = placeholderManifest(
  'MediaMetadataClient',
  'mediaMetadataClientDomain',
);

declare module '#core/store' {
  interface DomainSlices {
    mediaMetadataClientDomain: undefined;
  }
}
