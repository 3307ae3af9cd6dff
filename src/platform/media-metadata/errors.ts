import { createCustomError } from '#platform/utilities';

/** The asset is neither a video nor an image. */
export const AssetTypeUndefinedError = createCustomError('AssetTypeUndefinedError');
/** More ids than one request may carry. */
export const AssetItemBatchTooLongError = createCustomError('AssetItemBatchTooLongError');
