import { dispatch } from '#core/store';

import { privacyActionCreators as actions } from '../actions';
import { deleteByScope, deleteProfile, signOutAfterDeletion } from './deletion';
import { createOrUpdatePrivacySettings, getPrivacySettings } from './privacySettings';
import { requestDataDownload } from './requestDataDownload';

/** What the privacy pages can do. Each request tells the store how it goes, and logs its failure. */
export const privacyActions = {
  getPrivacySettings,
  clearPrivacySettings: () => dispatch(actions.clearPrivacySetting()),

  createOrUpdatePrivacySettings,
  clearUpdatingPrivacySettingState: () => dispatch(actions.clearUpdatingPrivacySetting()),

  requestDataDownload,
  clearDataDownloadRequest: () => dispatch(actions.clearDataDownloadRequest()),

  deleteByScope,
  clearDomainDeletion: () => dispatch(actions.clearDeletingSingleScope()),

  deleteProfile,
  clearProfileDeletion: () => dispatch(actions.clearProfileDeletion()),
  signOutAfterDeletion,
};
