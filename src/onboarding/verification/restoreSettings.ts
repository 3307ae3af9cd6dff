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

/** The profile pages stay, and verification begins again from the last of them. */
const STOP: PageRestoreAction = { type: 'Stop', shouldStop: true };

export const privacyRestoreSettings: PageRestoreSetting[] = [
  {
    async createPageRestoreAction() {
      // The session and the PIN are the current person's, and say nothing about anybody else.
      if (await getChosenPerson()) return STOP;

      const [hasPin, token] = await Promise.all([
        inTime(getPinSetupCompleted()).catch(() => false),
        lookForToken(),
      ]);
      if (hasPin) {
        return { type: 'Replace', pageKey: WorkflowName.deviceSelection, shouldStop: true };
      }
      // Who is current has proved it once. Only a plain no sends them back.
      return token === 'missing' ? STOP : { type: 'Nothing' };
    },
  },
];
