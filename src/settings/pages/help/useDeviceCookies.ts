import { useEffect, useState } from 'react';

import { getPairedDevices } from '#connectivity/devices';
import { describeError, ONE_SECOND_MS, timeout } from '#platform/utilities';
import { getSurveyHost, setCookies } from '#settings/survey-cookies';

import { log } from './log';

const STEP_LIMIT_MS = 5 * ONE_SECOND_MS;

async function setDeviceCookies() {
  // Empty cookies are still set: they replace those of an earlier device.
  const [device] = await timeout(getPairedDevices(), STEP_LIMIT_MS).catch((error: unknown) => {
    log.warn(`The devices can't be read: ${describeError(error)}`);
    return [];
  });
  await timeout(setCookies(getSurveyHost(), device), STEP_LIMIT_MS);
}

/** Whether the survey may open. Somebody who needs help gets it even if the cookies failed. */
export function useDeviceCookies(): boolean {
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    void setDeviceCookies()
      .catch((error: unknown) => log.warn(`The cookies weren't set: ${describeError(error)}`))
      .then(() => setIsSettled(true));
  }, []);

  return isSettled;
}
