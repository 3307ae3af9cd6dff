import { createCustomError } from '#platform/utilities';

// These three errors have the scope as their message.
export const DeviceDeletionException = createCustomError('DeviceDeletionException');
export const CloudDeletionException = createCustomError('CloudDeletionException');
export const UnknownDeletionScopeException = createCustomError('UnknownDeletionScopeException');

/** Thrown when another deletion is running. */
export const DeletionUnderWayException = createCustomError('DeletionUnderWayException');
export const DeleteProfileException = createCustomError('DeleteProfileException');
export const UpdatePrivacySettingException = createCustomError('UpdatePrivacySettingException');
