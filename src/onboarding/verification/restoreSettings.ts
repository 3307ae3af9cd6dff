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

/** For each of the two questions: the person looks at a spinner meanwhile. */
const ANSWER_LIMIT_MS = 1500;

async function lookForToken(): Promise<'present' | 'missing' | 'unreachable'> {
  try {
    const token = await timeout(PersonAuthentication.getIdenzaAccessToken(), ANSWER_LIMIT_MS);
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
    timeout(getPinSetupCompleted(), ANSWER_LIMIT_MS).catch(() => false),
  ),
  {
    // The profile pages stay, and verification begins again from the last of them.
    createPageRestoreAction: async () =>
      (await isVerified()) ? { type: 'Nothing' } : { type: 'Stop', shouldStop: true },
  },
];
