import { useRef, useState } from 'react';

import { rememberPerson } from '#platform/authentication';
import { describeError, isKnownToBeOffline } from '#platform/utilities';

import { log } from '../log';
import type { PrivacySettingsPage } from '../parts/usePrivacySettings';

/** "losing": the backup has what the phone lacks, and couldn't give it back. */
type Step = 'closed' | 'asking' | 'bringingBack' | 'losing';

async function bringScansBack(): Promise<boolean> {
  try {
    return await (await import('#body-scan')).bringScansBack();
  } catch (error) {
    log.error(`what only the backup has is still there: ${describeError(error)}`);
    return false;
  }
}

/** The way to turn the backup of body scans off, which empties it: its only copies come back first. */
export function useBackupOptOut(page: PrivacySettingsPage) {
  const [step, setStep] = useState<Step>('closed');
  /** Of the sheet. Who has closed it meanwhile keeps the backup. */
  const answer = useRef(0);

  function goTo(next: Step) {
    answer.current += 1;
    setStep(next);
  }

  /** Answers whether it's off. If not, the page says why. */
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
