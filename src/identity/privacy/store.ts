import { Record, type RecordOf } from 'immutable';

import { createSliceReducer, type ActionHandlers, type ActionOf } from '#core/store';
import type { DeletionScope, PrivacySettings } from '#platform/privacy-client';

import type { privacyActionCreators, PrivacyEducation, PrivacySettingKey } from './actions';

export type PrivacyResponseStatus = 'LOADING' | 'ERROR' | 'SUCCESS';

export interface PrivacyRequest {
  status?: PrivacyResponseStatus;
  error?: unknown;
}

type DomainDeletions = { readonly [Scope in DeletionScope]?: PrivacyRequest };

interface PrivacyFields {
  privacySettings?: PrivacyRequest & { content?: PrivacySettings };
  settingUpdate?: PrivacyRequest & { updating: readonly PrivacySettingKey[] };
  privacyEducation?: PrivacyRequest & { content?: PrivacyEducation };
  dataDownloadRequest?: PrivacyRequest;
  /**
   * The deletions of single kinds of data. They are separate, as one may fail while another one's
   * page is open.
   */
  domainDeletion?: DomainDeletions;
  profileDeletion?: PrivacyRequest;
}

export type PrivacyState = RecordOf<PrivacyFields>;

const createPrivacyState = Record<PrivacyFields>({
  privacySettings: undefined,
  settingUpdate: undefined,
  privacyEducation: undefined,
  dataDownloadRequest: undefined,
  domainDeletion: undefined,
  profileDeletion: undefined,
});

const LOADING: PrivacyRequest = { status: 'LOADING' };
const SUCCESS: PrivacyRequest = { status: 'SUCCESS' };
const failed = ({ error }: { error: unknown }): PrivacyRequest => ({ status: 'ERROR', error });

const updatingOf = (state: PrivacyState) => state.settingUpdate?.updating ?? [];
const othersThan = (key: PrivacySettingKey, state: PrivacyState) =>
  updatingOf(state).filter((other) => other !== key);

const withDeletion = (state: PrivacyState, scope: DeletionScope, request?: PrivacyRequest) =>
  state.set('domainDeletion', { ...state.domainDeletion, [scope]: request });

type PrivacyActionCreators = typeof privacyActionCreators;

const handlers: ActionHandlers<PrivacyState, ActionOf<PrivacyActionCreators>> = {
  // Known settings stay while they are reloaded, and if that fails.
  PRIVACY_SET_FETCHING_PRIVACY_SETTINGS: (state) =>
    state.set('privacySettings', { ...LOADING, content: state.privacySettings?.content }),
  PRIVACY_SET_PRIVACY_SETTINGS_CONTENT: (state, { payload }) =>
    state.set('privacySettings', { ...SUCCESS, ...payload }),
  PRIVACY_SET_PRIVACY_SETTINGS_ERROR: (state, { payload }) =>
    state.set('privacySettings', { ...failed(payload), content: state.privacySettings?.content }),
  PRIVACY_CLEAR_PRIVACY_SETTING: (state) => state.remove('privacySettings'),

  PRIVACY_SET_UPDATING_PRIVACY_SETTING: (state, { payload: { key } }) =>
    state.set('settingUpdate', { ...LOADING, updating: [...othersThan(key, state), key] }),
  PRIVACY_DONE_UPDATING_PRIVACY_SETTING: (state, { payload: { key } }) =>
    state.set('settingUpdate', { ...state.settingUpdate, updating: othersThan(key, state) }),
  PRIVACY_ERROR_UPDATING_PRIVACY_SETTING: (state, { payload }) =>
    state.set('settingUpdate', { ...failed(payload), updating: updatingOf(state) }),
  PRIVACY_CLEAR_UPDATING_PRIVACY_SETTING: (state) => state.set('settingUpdate', { updating: [] }),

  PRIVACY_SET_FETCHING_PRIVACY_EDUCATION: (state) => state.set('privacyEducation', LOADING),
  PRIVACY_SET_PRIVACY_EDUCATION_CONTENT: (state, { payload }) =>
    state.set('privacyEducation', { ...SUCCESS, ...payload }),
  PRIVACY_SET_PRIVACY_EDUCATION_ERROR: (state, { payload }) =>
    state.set('privacyEducation', failed(payload)),

  PRIVACY_SET_REQUESTING_DATA_DOWNLOAD: (state) => state.set('dataDownloadRequest', LOADING),
  PRIVACY_SET_DATA_DOWNLOAD_REQUEST_SUCCESS: (state) => state.set('dataDownloadRequest', SUCCESS),
  PRIVACY_SET_DATA_DOWNLOAD_REQUEST_ERROR: (state, { payload }) =>
    state.set('dataDownloadRequest', failed(payload)),
  PRIVACY_CLEAR_DATA_DOWNLOAD_REQUEST: (state) => state.remove('dataDownloadRequest'),

  PRIVACY_SET_DELETING_SINGLE_SCOPE: (state, { payload: { scope } }) =>
    withDeletion(state, scope, LOADING),
  PRIVACY_DONE_DELETING_SINGLE_SCOPE: (state, { payload: { scope } }) =>
    withDeletion(state, scope, SUCCESS),
  PRIVACY_ERROR_DELETING_SINGLE_SCOPE: (state, { payload }) =>
    withDeletion(state, payload.scope, failed(payload)),
  PRIVACY_CLEAR_DELETING_SINGLE_SCOPE: (state, { payload: { scope } }) =>
    scope ? withDeletion(state, scope, undefined) : state.remove('domainDeletion'),

  PRIVACY_SET_DELETING_PROFILE: (state) => state.set('profileDeletion', LOADING),
  PRIVACY_SET_DELETING_PROFILE_SUCCESS: (state) => state.set('profileDeletion', SUCCESS),
  PRIVACY_SET_DELETING_PROFILE_ERROR: (state, { payload }) =>
    state.set('profileDeletion', failed(payload)),
  PRIVACY_CLEAR_PROFILE_DELETION: (state) => state.remove('profileDeletion'),
};

export const { reducer: privacyReducer, shouldHandleAction } = createSliceReducer(
  createPrivacyState(),
  handlers,
);

declare module '#core/store' {
  interface DomainSlices {
    privacyDomain: PrivacyState;
  }
  interface DomainActionCreators extends PrivacyActionCreators {}
}
