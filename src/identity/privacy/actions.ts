import type { DeletionScope, PrivacySettings } from '#platform/privacy-client';

export type PrivacySettingKey = keyof PrivacySettings;

export interface PrivacyEducation {
  url: string;
}

const plain =
  <const Type extends string>(type: Type) =>
  () => ({ type });

const failure =
  <const Type extends string>(type: Type) =>
  (error: unknown) => ({ type, payload: { error } });

export const privacyActionCreators = {
  setFetchingPrivacySettings: plain('PRIVACY_SET_FETCHING_PRIVACY_SETTINGS'),
  setPrivacySettingsContent: (content: PrivacySettings) =>
    ({ type: 'PRIVACY_SET_PRIVACY_SETTINGS_CONTENT', payload: { content } }) as const,
  setPrivacySettingsError: failure('PRIVACY_SET_PRIVACY_SETTINGS_ERROR'),
  clearPrivacySetting: plain('PRIVACY_CLEAR_PRIVACY_SETTING'),

  setUpdatingPrivacySetting: (key: PrivacySettingKey) =>
    ({ type: 'PRIVACY_SET_UPDATING_PRIVACY_SETTING', payload: { key } }) as const,
  setDoneUpdatingPrivacySetting: (key: PrivacySettingKey) =>
    ({ type: 'PRIVACY_DONE_UPDATING_PRIVACY_SETTING', payload: { key } }) as const,
  setErrorUpdatingPrivacySetting: failure('PRIVACY_ERROR_UPDATING_PRIVACY_SETTING'),
  clearUpdatingPrivacySetting: plain('PRIVACY_CLEAR_UPDATING_PRIVACY_SETTING'),

  setFetchingPrivacyEducation: plain('PRIVACY_SET_FETCHING_PRIVACY_EDUCATION'),
  setPrivacyEducationContent: (content: PrivacyEducation) =>
    ({ type: 'PRIVACY_SET_PRIVACY_EDUCATION_CONTENT', payload: { content } }) as const,
  setPrivacyEducationError: failure('PRIVACY_SET_PRIVACY_EDUCATION_ERROR'),

  setRequestingDataDownload: plain('PRIVACY_SET_REQUESTING_DATA_DOWNLOAD'),
  setDataDownloadRequestSuccess: plain('PRIVACY_SET_DATA_DOWNLOAD_REQUEST_SUCCESS'),
  setDataDownloadRequestError: failure('PRIVACY_SET_DATA_DOWNLOAD_REQUEST_ERROR'),
  clearDataDownloadRequest: plain('PRIVACY_CLEAR_DATA_DOWNLOAD_REQUEST'),

  setDeletingSingleScope: (scope: DeletionScope) =>
    ({ type: 'PRIVACY_SET_DELETING_SINGLE_SCOPE', payload: { scope } }) as const,
  setDoneDeletingSingleScope: (scope: DeletionScope) =>
    ({ type: 'PRIVACY_DONE_DELETING_SINGLE_SCOPE', payload: { scope } }) as const,
  setErrorDeletingSingleScope: (scope: DeletionScope, error: unknown) =>
    ({ type: 'PRIVACY_ERROR_DELETING_SINGLE_SCOPE', payload: { scope, error } }) as const,
  /** Clears the deletion of this scope, or all of them without one. */
  clearDeletingSingleScope: (scope?: DeletionScope) =>
    ({ type: 'PRIVACY_CLEAR_DELETING_SINGLE_SCOPE', payload: { scope } }) as const,

  setDeletingProfile: plain('PRIVACY_SET_DELETING_PROFILE'),
  setDeletingProfileSuccess: plain('PRIVACY_SET_DELETING_PROFILE_SUCCESS'),
  setDeletingProfileError: failure('PRIVACY_SET_DELETING_PROFILE_ERROR'),
  clearProfileDeletion: plain('PRIVACY_CLEAR_PROFILE_DELETION'),
};
