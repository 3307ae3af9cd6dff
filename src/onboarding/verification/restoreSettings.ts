import { getPinSetupCompleted } from '#identity/privacy-common';
import {
  getChosenDeviceName,
  restoreAlone,
  WorkflowName,
  type PageRestoreSetting,
} from '#onboarding/progress';
import {
  PersonAuthentication,
  SessionExpiredException,
  UserNotSignedInException,
} from '#platform/persons';
import { timeout } from '#platform/utilities';

import { verificationDurations } from './durations';

const inTime = <Answer>(question: Promise<Answer>) =>
  timeout(question, verificationDurations.restoreAnswerLimit);

async function lookForToken(): Promise<'present' | 'missing' | 'unreachable'> {
  try {
    const token = await inTime(PersonAuthentication.getIdenzaAccessToken());
    return token.getJwtToken() ? 'present' : 'missing';
  } catch (error) {
    const isSignedOut =
      error instanceof UserNotSignedInException || error instanceof SessionExpiredException;
    return isSignedOut ? 'missing' : 'unreachable';
  }
}

/** Only who was verified can have chosen a device, so a lack of network doesn't send them back. */
async function isVerified(): Promise<boolean> {
  const token = await lookForToken();
  return token === 'unreachable' ? (await getChosenDeviceName()) !== null : token === 'present';
}

export const privacyRestoreSettings: PageRestoreSetting[] = [
  restoreAlone(WorkflowName.deviceSelection, () =>
    inTime(getPinSetupCompleted()).catch(() => false),
  ),
  {
    // The profile pages stay, and verification begins again from the last of them.
    createPageRestoreAction: async () =>
      (await isVerified()) ? { type: 'Nothing' } : { type: 'Stop', shouldStop: true },
  },
];
