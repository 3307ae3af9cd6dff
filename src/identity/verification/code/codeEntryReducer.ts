/*
 * Keeps the state of the code entry as a pure function of the former state and an event. A submit
 * goes from `submitted` to `incorrect`, `expired` or `failed`, and a request for a new code from
 * `newCodeAsked` to `newCodeSent` or `stoppedWaiting`. The events that end a wait free the field
 * again.
 */
import { getString, OtpTexts } from '../strings';

export type CodeSheet =
  | 'lastTry'
  | 'codeExpired'
  | 'codeExpiredBeforeThreeMinutes'
  | 'didntReceiveCode'
  | 'verifyLater';

/** The state of the code entry. */
export interface CodeEntry {
  verificationCode: string;
  validationError?: string;
  /**
   * Whether the service is being asked. After a right code it stays true, as the page is about to
   * close.
   */
  isWaiting: boolean;
  /**
   * The number of new codes sent so far. It outlives each of them, as the warnings in the help
   * sheet depend on it.
   */
  resendCodeCount: number;
  sheet?: CodeSheet;
}

export type CodeEntryEvent =
  | { type: 'typed'; text: string }
  | { type: 'malformed' }
  | { type: 'submitted' }
  | { type: 'incorrect'; failedCodeCount: number }
  | { type: 'expired'; hasLifetimeElapsed: boolean }
  | { type: 'failed' }
  | { type: 'newCodeAsked' }
  | { type: 'newCodeSent' }
  | { type: 'stoppedWaiting' }
  | { type: 'sheetChanged'; sheet?: CodeSheet };

const INCORRECT_CODE_TEXTS = [
  'otp_incorrect_code_first',
  'otp_incorrect_code_second',
  'otp_incorrect_code_third',
] as const;

/** The number of wrong answers that are allowed for a code. One more locks the person out. */
export const FORGIVEN_WRONG_CODES = INCORRECT_CODE_TEXTS.length;

export const emptyCodeEntry: CodeEntry = {
  verificationCode: '',
  isWaiting: false,
  resendCodeCount: 0,
};

/**
 * Ends the wait with an error. Without a `sheet`, a sheet that is open is closed.
 */
function refuse(entry: CodeEntry, validationError: string | undefined, sheet?: CodeSheet) {
  return { ...entry, isWaiting: false, validationError, sheet };
}

export function codeEntryReducer(entry: CodeEntry, event: CodeEntryEvent): CodeEntry {
  switch (event.type) {
    case 'typed':
      // An error stays while the person types, until the next submit or a new code removes it.
      return { ...entry, verificationCode: event.text };
    case 'malformed':
      return { ...entry, validationError: OtpTexts.VALIDATION_ERROR };
    case 'submitted':
      return { ...entry, isWaiting: true, validationError: undefined };
    case 'incorrect': {
      // Counting starts at 1: the first wrong code takes index 0. A fourth has no text, so the
      // error is then undefined.
      const key = INCORRECT_CODE_TEXTS[event.failedCodeCount - 1];
      const isLastTry = event.failedCodeCount === FORGIVEN_WRONG_CODES;
      return refuse(entry, key && getString(key), isLastTry ? 'lastTry' : undefined);
    }
    case 'expired':
      return refuse(
        entry,
        getString('otp_verify_code_expired'),
        event.hasLifetimeElapsed ? 'codeExpired' : 'codeExpiredBeforeThreeMinutes',
      );
    case 'failed':
      return refuse(entry, getString('otp_generic_error'));
    case 'newCodeAsked':
      return { ...entry, isWaiting: true };
    case 'newCodeSent':
      // Starts afresh, without the old text, error or sheet. Only the count is carried over, one
      // higher.
      return { ...emptyCodeEntry, resendCodeCount: entry.resendCodeCount + 1 };
    case 'stoppedWaiting':
      return { ...entry, isWaiting: false };
    case 'sheetChanged':
      return { ...entry, sheet: event.sheet };
  }
}
