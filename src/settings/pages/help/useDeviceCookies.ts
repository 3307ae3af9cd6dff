import { getPairedDevices } from '#connectivity/devices';
import { useAsyncLoader } from '#platform/loading';
import { describeError, ONE_SECOND_MS, timeout } from '#platform/utilities';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';

import { log } from './log';

const STEP_LIMIT_MS = 5 * ONE_SECOND_MS;

async function setDeviceCookies() {
  // Cookies are set even if they are empty, as they replace those of an earlier device.
  const [device] = await timeout(getPairedDevices(), STEP_LIMIT_MS).catch((error: unknown) => {
    log.warn(`The devices can't be read: ${describeError(error)}`);
    return [];
  });
  await timeout(setCookies(getSurveyHost(), device), STEP_LIMIT_MS);
}

/** Sets the cookies. A failure is only logged, as people who need help should get it anyway. */
const trySetDeviceCookies = () =>
  setDeviceCookies().catch((error: unknown) =>
    log.warn(`The cookies weren't set: ${describeError(error)}`),
  );

/** Sets the device's cookies, and returns whether the survey may open. */
export const useDeviceCookies = (): boolean =>
  useAsyncLoader(trySetDeviceCookies).status === 'success';
