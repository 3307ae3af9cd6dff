import { createCustomError } from '#platform/utilities';

// The message of these three is the scope.
export const DeviceDeletionException = createCustomError('DeviceDeletionException');
export const CloudDeletionException = createCustomError('CloudDeletionException');
export const UnknownDeletionScopeException = createCustomError('UnknownDeletionScopeException');

/** Something else is being deleted just now. */
export const DeletionUnderWayException = createCustomError('DeletionUnderWayException');
export const DeleteProfileException = createCustomError('DeleteProfileException');
export const UpdatePrivacySettingException = createCustomError('UpdatePrivacySettingException');
