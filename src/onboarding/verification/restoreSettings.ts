import { getPinSetupCompleted } from '#identity/privacy-common';
import {
  getChosenPerson,
  WorkflowName,
  type PageRestoreAction,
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

/** Stops the restore. The profile pages stay, and verification starts again from the last one. */
const STOP: PageRestoreAction = { type: 'Stop', shouldStop: true };

export const privacyRestoreSettings: PageRestoreSetting[] = [
  {
    async createPageRestoreAction() {
      // This applies if somebody else was chosen, as the session and the PIN belong to the current
      // person.
      if (await getChosenPerson()) return STOP;

      const [hasPin, token] = await Promise.all([
        inTime(getPinSetupCompleted()).catch(() => false),
        lookForToken(),
      ]);
      if (hasPin) {
        return { type: 'Replace', pageKey: WorkflowName.deviceSelection, shouldStop: true };
      }
      // The current person has proved their identity once. Only a definite "missing" asks for it
      // again.
      return token === 'missing' ? STOP : { type: 'Nothing' };
    },
  },
];
