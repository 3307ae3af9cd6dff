import { dispatch } from '#core/store';
import type { DeletionScope } from '#platform/privacy-client';

import { privacyActionCreators as actions } from '../actions';
import { deleteByScope, deleteProfile, signOutAfterDeletion } from './deletion';
import { createOrUpdatePrivacySettings, getPrivacySettings } from './privacySettings';
import { requestDataDownload } from './requestDataDownload';

/**
 * The actions of the privacy pages. Each request reports its progress to the store, and logs its
 * failure.
 */
export const privacyActions = {
  getPrivacySettings,
  createOrUpdatePrivacySettings,
  clearUpdatingPrivacySettingState: () => dispatch(actions.clearUpdatingPrivacySetting()),

  requestDataDownload,
  clearDataDownloadRequest: () => dispatch(actions.clearDataDownloadRequest()),

  deleteByScope,
  clearDomainDeletion: (scope: DeletionScope) => dispatch(actions.clearDeletingSingleScope(scope)),

  deleteProfile,
  clearProfileDeletion: () => dispatch(actions.clearProfileDeletion()),
  signOutAfterDeletion,
};
