import { useRef, useState } from 'react';

import { rememberPerson } from '#platform/authentication';
import { describeError, isKnownToBeOffline } from '#platform/utilities';

import { log } from '../log';
import type { PrivacySettingsPage } from '../parts/usePrivacySettings';

/**
 * The steps of turning the backup off. "losing" means that it has scans that aren't on the phone,
 * and couldn't return them.
 */
type Step = 'closed' | 'asking' | 'bringingBack' | 'losing';

async function bringScansBack(): Promise<boolean> {
  try {
    return await (await import('#body-scan')).bringScansBack();
  } catch (error) {
    log.error(`what only the backup has is still there: ${describeError(error)}`);
    return false;
  }
}

/**
 * Turns off the backup of body scans. This empties it, so scans that are only there are first
 * copied to the phone.
 */
export function useBackupOptOut(page: PrivacySettingsPage) {
  const [step, setStep] = useState<Step>('closed');
  /**
   * Identifies the present question of the sheet. If the person has closed it meanwhile, the backup
   * stays on.
   */
  const answer = useRef(0);

  function goTo(next: Step) {
    answer.current += 1;
    setStep(next);
  }

  /** Turns the backup off, and returns whether that has worked. If not, the page explains it. */
  async function turnOff(): Promise<boolean> {
    const isOff = await page.write('vbcOptInCloudStorage', false);
    if (isOff) goTo('closed');
    return isOff;
  }

  async function bringBackAndTurnOff() {
    goTo('bringingBack');
    const own = answer.current;
    const isSamePerson = rememberPerson();
    const areAllHere = await bringScansBack();
    const isOffline = !areAllHere && (await isKnownToBeOffline());
    if (answer.current !== own) return;
    if (!isSamePerson()) return goTo('closed');

    if (areAllHere) {
      const isOff = await turnOff();
      if (!isOff && answer.current === own) goTo('asking');
      return;
    }
    goTo(isOffline ? 'asking' : 'losing');
    if (isOffline) page.tellOfOfflineWrite();
  }

  return {
    step,
    ask: () => goTo('asking'),
    keepBackup: () => goTo('closed'),
    turnOff: () => void turnOff(),
    bringBackAndTurnOff: () => void bringBackAndTurnOff(),
  };
}
