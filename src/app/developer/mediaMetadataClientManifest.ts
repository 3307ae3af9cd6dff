import { placeholderManifest } from '#core/manifest';

export const mediaMetadataClientManifest = {
  ...placeholderManifest('MediaMetadataClient', 'mediaMetadataClientDomain'),
  initialize: async () => (await import('#platform/media-metadata')).setClient(),
};

declare module '#core/store' {
  interface DomainSlices {
    mediaMetadataClientDomain: undefined;
  }
}
