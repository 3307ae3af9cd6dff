import { dispatch, getState } from '#core/store';
import { privacyMetrics, showToast } from '#identity/privacy-common';
import { createPersonCheck } from '#platform/authentication';
import { keepLastAnswer } from '#platform/loading';
import { MorvaClient, PrivacySettings, UnknownApiClientError } from '#platform/privacy-client';
import { describeError, retry } from '#platform/utilities';

import { privacyActionCreators as actions, type PrivacySettingKey } from '../actions';
import { log } from '../log';
import { getString } from '../strings';
import { checkConnection } from './checkConnection';
import { UpdatePrivacySettingException } from './errors';

const READ = 'GetPrivacySettings';
const WRITE = 'CreateOrUpdatePrivacySettings';

const { recordCounter, recordError } = privacyMetrics;

const recall = keepLastAnswer({
  name: 'privacySettings',
  schema: PrivacySettings,
  get: () => getState().privacyDomain?.privacySettings?.content,
  restore: (settings) => dispatch(actions.setPrivacySettingsContent(settings)),
});

let writeCount = 0;

/**
 * Loads the settings into the store. Until that's done, and if it fails, the last ones stay there.
 */
export async function getPrivacySettings(): Promise<void> {
  await recall();
  dispatch(actions.setFetchingPrivacySettings());
  const ensureSamePerson = createPersonCheck();
  const writesBefore = writeCount;
  try {
    const settings = await MorvaClient.getInstance().getPrivacySettings();
    // If a setting was written meanwhile, the store already has newer ones.
    if (writeCount === writesBefore) dispatch(actions.setPrivacySettingsContent(settings));
    recordCounter(READ, 'SuccessRate', 1);
  } catch (error) {
    log.error(`could not retrieve privacy settings: ${describeError(error)}`);
    await checkConnection(actions.setPrivacySettingsError, ensureSamePerson);
    dispatch(actions.setPrivacySettingsError(error));
    recordCounter(READ, 'SuccessRate', 0);
    recordError(READ, error);
    throw error;
  }
}

/** Saves a setting. It shows failures itself, except a `NetworkDisconnectedError`. */
export async function createOrUpdatePrivacySettings(
  key: PrivacySettingKey,
  value: boolean,
): Promise<void> {
  dispatch(actions.setUpdatingPrivacySetting(key));
  const ensureSamePerson = createPersonCheck();
  try {
    // This can be repeated safely, as the same choice may be stored twice.
    const settings = await retry(
      () => {
        ensureSamePerson();
        return MorvaClient.getInstance().createOrUpdatePrivacySettings(key, value);
      },
      { retries: 1, shouldRetry: (error) => error instanceof UnknownApiClientError },
    );
    writeCount += 1;
    dispatch(actions.setDoneUpdatingPrivacySetting(key));
    dispatch(actions.setPrivacySettingsContent(settings));
    recordCounter(WRITE, 'SuccessRate', 1);
    recordCounter('NetworkDisconnectedErrorScreen', 'ErrorRate', 0);
  } catch (error) {
    log.error(`could not updating privacy settings ${describeError(error)}`);
    dispatch(actions.setDoneUpdatingPrivacySetting(key));
    await checkConnection(actions.setErrorUpdatingPrivacySetting, ensureSamePerson);

    recordCounter(WRITE, 'SuccessRate', 0);
    recordError(WRITE, error);
    showToast(
      'error',
      'PrivacySettingsCreateOrUpdateGeneralError',
      getString('privacy_health_data_page_create_or_update_general_error_toast_message'),
      error,
    );
    recordError(WRITE, 'UpdatePrivacySettingException');
    throw new UpdatePrivacySettingException();
  }
}
