import {
  type ChallengeResponse,
  hasSentCode,
  type IdenzaUser,
  isProof,
  PersonAuthentication,
} from '#platform/persons';
import { isYoungerThan, ONE_MINUTE_MS } from '#platform/utilities';

import { otpPrivacyMetricRecorder } from '../metrics';
import type { OTPCodeVerificationProps } from './codeVerification';

const CODE_LIFETIME_MS = 3 * ONE_MINUTE_MS;

type Ways = Pick<
  OTPCodeVerificationProps,
  'selectedPersonId' | 'respondToChallengeHook' | 'sendNewCodeHook'
>;

/** The state of the code that was sent last. */
interface SentCode {
  idenzaUser: IdenzaUser;
  sentAt: number;
  failedCodeCount: number;
  /**
   * The answer to the right code. A code only works once, so later steps are repeated with this.
   */
  accepted?: ChallengeResponse;
  isVerificationTypeUpdated?: boolean;
}

function justSent(idenzaUser: IdenzaUser): SentCode {
  return { idenzaUser, sentAt: Date.now(), failedCodeCount: 0 };
}

async function signInAgain(personId: string): Promise<IdenzaUser> {
  const result = await PersonAuthentication.signIn(personId);
  if (!hasSentCode(result)) {
    throw new Error(
      `Received invalid authtype ${result.authType} while signing in to resend code.`,
    );
  }
  return result.idenzaUser;
}

/** Communicates with the identity service for one code entry, from the first code on. */
export function createChallenge(initialUserSession: IdenzaUser) {
  const { decorateAsync } = otpPrivacyMetricRecorder;
  let sent = justSent(initialUserSession);

  async function submitCode(code: string, { respondToChallengeHook }: Ways) {
    const respond =
      respondToChallengeHook ??
      PersonAuthentication.sendChallengeResponseWithoutUpdateVerificationType;
    const response = sent.accepted ?? (await respond(sent.idenzaUser, code));
    sent.idenzaUser = response.idenzaUser;

    if (!isProof(response)) {
      sent.failedCodeCount += 1;
      return response;
    }

    sent.accepted = response;
    if (!respondToChallengeHook && !sent.isVerificationTypeUpdated) {
      await PersonAuthentication.updateVerificationType();
      sent.isVerificationTypeUpdated = true;
    }
    return response;
  }

  async function sendNewCode({ selectedPersonId, sendNewCodeHook = signInAgain }: Ways) {
    sent = justSent(await sendNewCodeHook(selectedPersonId));
  }

  return {
    submitCode: decorateAsync('SubmitCode')(submitCode),
    sendNewCode: decorateAsync('SendNewCode')(sendNewCode),
    /** The number of wrong answers to the newest code. */
    failedCodeCount: () => sent.failedCodeCount,
    hasLifetimeElapsed: () => !isYoungerThan(sent.sentAt, CODE_LIFETIME_MS),
  };
}
