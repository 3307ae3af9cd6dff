import { createCustomError } from '#platform/utilities';

/** The asset is neither a video nor an image. */
export const AssetTypeUndefinedError = createCustomError('AssetTypeUndefinedError');
/** There are more ids than one request may have. */
export const AssetItemBatchTooLongError = createCustomError('AssetItemBatchTooLongError');
