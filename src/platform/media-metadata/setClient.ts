import { getMediaMetadataMapForAssetIds } from './getMediaMetadataMapForAssetIds';
import { setMediaMetadataClient } from './MediaMetadataClient';

/**
 * Installs the function behind `MediaMetadataClient` that reads cache and service. Call it at the
 * start.
 */
export function setClient(): void {
  setMediaMetadataClient({ getMediaMetadataMapForAssetIds });
}
