/*
 * Carries typed text from the page to the identity service and brings the outcome back in two
 * forms: events for the entry's own state through `show`, and callbacks on the page. `serve` has
 * to run first, because a valid code or a resend is dropped while no page is stored. Submitting
 * and resending share `isBusy`, so each also blocks the other. A request takes its options from
 * the page that asked, while its outcome goes to the page stored when it ends.
 */
import {
  type IdenzaUser,
  isProof,
  SessionExpiredException,
  UserLockoutException,
  UserNotFoundException,
  UserSignUpExpiredException,
} from '#platform/persons';
import { debounce, DEFAULT_DEBOUNCE_DURATION, toLatinDigits } from '#platform/utilities';

import { isClientNetworkError } from '../failures/createErrorMetricsRecording';
import {
  handleErrorMetricsRecording,
  handleNoErrorMetricsRecording,
  otpPrivacyDebounceMetricRecorder,
} from '../metrics';
import { type CodeEntryEvent, FORGIVEN_WRONG_CODES } from './codeEntryReducer';
import { codeToasts, showNetworkErrorToast } from './codeToasts';
import type { OTPCodeVerificationProps } from './codeVerification';
import { createChallenge } from './createChallenge';
import { delayForSuccessAnimation } from './OTPVerificationSuccess';
import { validatePinCode } from './validatePinCode';

type Page = OTPCodeVerificationProps;

/** Submits codes and requests new ones, and reports the results to the entry and its page. */
export function createCodeFlow(firstSession: IdenzaUser, show: (event: CodeEntryEvent) => void) {
  // Holds the session, the wrong-answer count and the accepted response, so one flow has to last
  // for the whole entry. A second flow would start again from `firstSession` with a count of 0.
  const challenge = createChallenge(firstSession);
  /** The page. Undefined after the person has left, so that a late answer opens nothing. */
  let page: Page | undefined;
  let isBusy = false;

  /** Leaves the page if the person can't continue after this failure. Returns whether it did. */
  function leaveIfOver(error: unknown): boolean {
    if (error instanceof UserLockoutException) {
      page?.onFailedAllChallengeAttemptsHandler();
    } else if (error instanceof UserSignUpExpiredException) {
      codeToasts.signUpExpired();
      page?.onSignUpExpired?.();
    } else if (error instanceof UserNotFoundException) {
      codeToasts.userNotFound();
      page?.onChallengeUserNotFoundHook?.();
    } else {
      return false;
    }
    return true;
  }

  function handleIncorrectCode() {
    // `submitCode` has already counted this answer, so the first wrong code gives 1 here. A new
    // code starts again at 0, which makes the limit below apply to each code separately.
    const failedCodeCount = challenge.failedCodeCount();
    page?.onIncorrectCodeHook?.();
    page?.onCodeVerificationStateUpdate('IDLE');
    show({ type: 'incorrect', failedCodeCount });

    if (failedCodeCount === FORGIVEN_WRONG_CODES) page?.onHandleIncorrectCodeFinalAttemptHook?.();
    if (failedCodeCount > FORGIVEN_WRONG_CODES) page?.onFailedAllChallengeAttemptsHandler();
  }

  function handleSubmitFailure(error: unknown) {
    // This also runs when `onChallengeSuccessfulHandler` rejects after 'VERIFIED'. Without the
    // return to 'IDLE', `oneAtATime` would ignore the press that is meant to try that step again.
    page?.onCodeVerificationStateUpdate('IDLE');
    handleErrorMetricsRecording('SubmitCode', error);

    if (leaveIfOver(error)) {
      show({ type: 'stoppedWaiting' });
    } else if (error instanceof SessionExpiredException) {
      page?.onCodeSessionExpiredHook?.(error);
      // A session can end before the code's three minutes are over. After two minutes this passes
      // false, after four it passes true.
      show({ type: 'expired', hasLifetimeElapsed: challenge.hasLifetimeElapsed() });
    } else {
      if (isClientNetworkError(error)) showNetworkErrorToast(error, page?.onNetworkErrorHook);
      else page?.onChallengeUnknownErrorHook?.(error);
      show({ type: 'failed' });
    }
  }

  async function verify(asker: Page, code: string) {
    show({ type: 'submitted' });
    asker.onCodeVerificationStateUpdate('VERIFYING');
    try {
      const response = await challenge.submitCode(code, asker);
      if (!isProof(response)) {
        handleIncorrectCode();
        return;
      }
      page?.onCodeVerificationStateUpdate('VERIFIED');
      handleNoErrorMetricsRecording('SubmitCode');
      if (page?.showSuccessCheckmark) await delayForSuccessAnimation();
      // `page` is read again after the animation, so a person who leaves while it plays isn't
      // taken to the next page.
      await page?.onChallengeSuccessfulHandler(response);
    } catch (error) {
      handleSubmitFailure(error);
    }
  }

  async function resend(asker: Page) {
    show({ type: 'newCodeAsked' });
    try {
      // The challenge replaces its session only once this succeeds. After a failure, the former
      // code and its count still apply.
      await challenge.sendNewCode(asker);
      show({ type: 'newCodeSent' });
      codeToasts.newCodeSent();
    } catch (error) {
      show({ type: 'stoppedWaiting' });
      // `leaveIfOver` acts as well as answers, so the general failure toast is shown only if it
      // has handled nothing.
      if (isClientNetworkError(error)) showNetworkErrorToast(error, page?.onNetworkErrorHook);
      else if (!leaveIfOver(error)) codeToasts.newCodeFailed();
    }
  }

  /**
   * Runs one request at a time. Other presses are ignored, as they would use up an attempt, or make
   * the new code invalid.
   */
  function oneAtATime<Args extends unknown[]>(
    method: 'SubmitCode' | 'SendNewCode',
    work: (asker: Page, ...args: Args) => Promise<void>,
  ) {
    const report = otpPrivacyDebounceMetricRecorder.getRecordDebounceEventFn(method);
    const start = debounce(
      (asker: Page, ...args: Args) => {
        isBusy = true;
        // `finally` frees the flow even if the work throws. Otherwise every later press would be
        // ignored.
        return work(asker, ...args).finally(() => (isBusy = false));
      },
      DEFAULT_DEBOUNCE_DURATION,
      report,
    );

    return (...args: Args) => {
      // `isBusy` is false again after a success, so the 'VERIFIED' check is what stops an accepted
      // code from being sent again.
      if (isBusy || page?.codeVerificationState === 'VERIFIED') report(true);
      else if (page) void start(page, ...args);
    };
  }

  const submitCode = oneAtATime('SubmitCode', verify);

  return {
    /** Uses the page's present handlers, until the returned function is called. */
    serve(props: Page): () => void {
      page = props;
      // Call this before serving the next props, as it clears whichever page is stored at that
      // time.
      return () => (page = undefined);
    },

    submit(text: string): void {
      // `\d` matches only 0 to 9, so digits of other scripts have to be converted before the
      // check. Malformed text never reaches the service and uses up no attempt.
      const result = validatePinCode(toLatinDigits(text));
      if (result.type === 'ValidPinCodeResult') {
        submitCode(result.code);
      } else {
        page?.onInvalidCodeHook?.();
        show({ type: 'malformed' });
      }
    },

    sendNewCode: oneAtATime('SendNewCode', resend),
  };
}
