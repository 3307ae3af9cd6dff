/*
 * Declares the two media debug pages, the store slice they share and a step that sets the media
 * client. The pages load by dynamic import, but the slice is imported directly, as its reducer is
 * needed here.
 */
import { loadWhenShown, type DomainManifest } from '#core/manifest';

import { mediaMetadataActionCreators, reducer, shouldHandleAction } from './media/store';

export const mediaMetadataClientManifest = {
  name: 'MediaMetadataClient',
  pages: {},
  debugPages: {
    MediaMetadataClientDebugPage: {
      screen: loadWhenShown(() => import('./media/MediaMetadataClientDebugPage')),
    },
    MediaMetadataClientWrapperDebugPage: {
      screen: loadWhenShown(() => import('./media/MediaMetadataClientWrapperDebugPage')),
    },
  },
  store: {
    domainFieldName: 'mediaMetadataClientDomain',
    reducer,
    actionCreators: mediaMetadataActionCreators,
    shouldHandleAction,
  },
  // The promise settles only after setClient has been called.
  prepare: async () => (await import('#platform/media-metadata')).setClient(),
} satisfies DomainManifest;
