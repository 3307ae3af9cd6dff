import { getMediaMetadataMapForAssetIds } from './getMediaMetadataMapForAssetIds';
import { setMediaMetadataClient } from './MediaMetadataClient';

/** For the start: puts the resolver that asks cache and service behind `MediaMetadataClient`. */
export function setClient(): void {
  setMediaMetadataClient({ getMediaMetadataMapForAssetIds });
}
