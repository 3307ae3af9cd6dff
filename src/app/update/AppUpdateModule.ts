import * as v from 'valibot';

import { getPlatformName, isIOS, NativeLinks } from '#native';
import { successRatePromise } from '#platform/metrics';
import {
  buildSettings,
  createCustomError,
  fetchWithTimeoutAndRetry,
  getAppBuildType,
  getApplicationVersion,
  isYoungerThan,
  ONE_HOUR_MS,
  parseJson,
} from '#platform/utilities';

import { createUpdatePrompt, UPDATE_STATUSES, type UpdateStatus } from './createUpdatePrompt';

const InvalidUpdateAnswerError = createCustomError('InvalidUpdateAnswerError');

const UpdateAnswer = v.object({ updateStatus: v.picklist(UPDATE_STATUSES) });

const updateCheckCooldownMillis = ONE_HOUR_MS;
const measured = successRatePromise('AppUpdateModule');

let lastAttemptAt: number | undefined;

const checkIfUpdateIsRequired = measured('checkIfUpdateIsRequired')(
  async (): Promise<UpdateStatus> => {
    const version = encodeURIComponent(getApplicationVersion());
    const query = `os=${getPlatformName()}&buildType=${getAppBuildType()}&buildVersion=${version}`;
    const url = `${buildSettings.get('appUpdateEndpoint')}/program-update?${query}`;

    const response = await fetchWithTimeoutAndRetry({ url });
    const answer = parseJson(await response.text(), UpdateAnswer);
    if (!answer) throw new InvalidUpdateAnswerError('The answer holds no known update status.');
    return answer.updateStatus;
  },
);

/** Opens the application's page in the phone's app store. */
const openURL = measured('openURL')(async () => {
  const setting = isIOS() ? 'appUpdateStoreAddressIos' : 'appUpdateStoreAddressAndroid';
  await NativeLinks.openURL(buildSettings.get(setting));
});

const prompt = createUpdatePrompt(openURL);

/** Asks for updates, at most once an hour unless it's urgent. Rejects if that fails. */
const checkAndNotify = measured('checkAndNotify')(async ({ isUrgent = false } = {}) => {
  prompt.showWhatIsDue();

  const isCoolingDown =
    lastAttemptAt !== undefined && isYoungerThan(lastAttemptAt, updateCheckCooldownMillis);
  if (isCoolingDown && !isUrgent) return;

  lastAttemptAt = Date.now();
  prompt.show(await checkIfUpdateIsRequired());
});

export const AppUpdateModule = { checkAndNotify, checkIfUpdateIsRequired, openURL };
