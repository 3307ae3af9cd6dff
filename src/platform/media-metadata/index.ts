export { ResponseNotOkError } from '#platform/signed-requests';

export type { VideoMetadata } from './assets';
export { AssetItemBatchTooLongError, AssetTypeUndefinedError } from './errors';
export { getMediaMetadataMapForAssetIds } from './getMediaMetadataMapForAssetIds';
export { MediaMetadataClient } from './MediaMetadataClient';
export { setClient } from './setClient';
export { createVideoSet, useVideo } from './useVideo';
