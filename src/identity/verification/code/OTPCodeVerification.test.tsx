/*
 * Tests the code page from the outside: it types, presses and reads the screen, while a simulated
 * phone plays the service, the inbox, the clock and the network. `open` signs in, which sends the
 * first code, and renders `CodePage`, which joins the field and the button as a real page does. A
 * test then arranges a failure if it needs one, runs `enter` or `askForNewCode`, and checks the
 * handlers, toasts and metrics. The simulated phone and the toasts are shared by the tests, so
 * both are emptied before each.
 */
import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, describe, expect, test, vi } from 'vitest';

import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { installBandDeregistration } from '#platform/authentication';
import { PersonAuthentication } from '#platform/persons';
import { simulatedPhone } from '#simulator/phone';
import { toastApi } from '#ui/toasts';

import {
  ClaimEditAuthentication,
  type CodeVerificationState,
  getOTPCodeVerificationInstructions,
  OTPCodeVerification,
  type OTPCodeVerificationProps,
  OTPVerificationSubmit,
  useCodeEntry,
} from '../index';
import { OtpTexts } from '../strings';

const { personAuthentication: pool, inbox, clock, metrics, network, steps } = simulatedPhone;
const MAYA = 'person-maya';
const WRONG = '000000';

/**
 * The two state props are left out, as `CodePage` gets them from `useCodeEntry`.
 */
type PageProps = Omit<
  OTPCodeVerificationProps,
  'codeVerificationState' | 'onCodeVerificationStateUpdate'
>;

function CodePage(props: PageProps) {
  const { entryProps, submitProps } = useCodeEntry(props.claimVerificationType);
  return (
    <>
      <OTPCodeVerification {...props} {...entryProps} />
      <OTPVerificationSubmit {...submitProps} />
    </>
  );
}

/**
 * Renders the page for a person who is signed in. The given props come last, so they replace the
 * defaults, including the two mocked handlers.
 */
async function open(props: Partial<PageProps> = {}) {
  const [moveOn, lockOut] = [vi.fn(), vi.fn()];
  // Signing in is what sends the first code. A test that passes its own session must have had a
  // code sent by itself.
  const session = props.initialUserSession ?? (await PersonAuthentication.signIn(MAYA)).idenzaUser;
  const { unmount } = render(
    <CodePage
      signInState="SignedIn"
      selectedPersonId={MAYA}
      initialUserSession={session}
      onChallengeSuccessfulHandler={moveOn}
      onFailedAllChallengeAttemptsHandler={lockOut}
      {...props}
    />,
  );
  return { moveOn, lockOut, unmount };
}

const field = () => screen.getByRole<HTMLInputElement>('textbox', { name: 'Verification code' });
const errorLine = () => screen.queryByRole('alert')?.textContent;
/**
 * This is undefined when there are no toasts, which also ends the loop in `beforeEach`.
 */
const lastToast = () => toastApi.get().toast.at(-1)?.toastID;
const press = (name: string) => fireEvent.click(screen.getByRole('button', { name }));
const pressDoneKey = () => fireEvent.keyDown(field(), { key: 'Enter' });
/**
 * Moves the fake clock and lets promises settle in between. `act` makes React apply the resulting
 * updates before the test goes on.
 */
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));

/**
 * Submits a code with the button and waits until the answer has been handled. Without the wait, a
 * second `enter` could be dropped as a repeated press.
 */
async function enter(code: string) {
  fireEvent.change(field(), { target: { value: code } });
  press('Verify');
  await pass(600);
}

/**
 * Goes the way a person does: the help link opens a sheet, and the button in it asks for the code.
 */
async function askForNewCode() {
  press("Didn't get a code?");
  await pass(600);
  press('Send a new code');
  await pass(600);
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  // Fake time also moves on with real time here. Otherwise `waitFor`, which polls with timers,
  // would hang.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  while (lastToast()) toastApi.pop();
  // Vitest runs the returned function after the test, so real timers are back even when the test
  // failed.
  return () => void vi.useRealTimers();
});

describe('a right code', () => {
  test('completes a sign-up, also with blanks around it', async () => {
    pool.setStanding(MAYA, 'sign-up pending');
    const { moveOn } = await open();

    // U+06F0 is the Persian zero, and the other digits follow it in order, so "4" becomes U+06F4.
    // The page has to turn them into Latin digits before it checks the code.
    const asOnPersianKeyboard = (digit: string) => String.fromCharCode(0x6f0 + Number(digit));
    await enter(` ${inbox.latestCode()?.replace(/\d/g, asOnPersianKeyboard)} `);

    expect(moveOn).toHaveBeenCalledOnce();
    expect(pool.identityOf(MAYA).verification).toBe('OTP_VERIFIED');
    expect(screen.getByText('Verified')).toBeDefined();
    // One submit without a service error leaves one zero, not an empty list.
    expect(metrics.values('SubmitCode', 'Request.ServiceError')).toEqual([0]);
  });

  test.each([
    { hasLeft: false, calls: 1 },
    { hasLeft: true, calls: 0 },
  ])('shows the check mark first; left meanwhile: $hasLeft', async ({ hasLeft, calls }) => {
    const { moveOn, unmount } = await open({ showSuccessCheckmark: true });

    // `enter` uses up 600 ms of the two seconds for which the check mark is shown, so the handler
    // can't have been called yet.
    await enter(inbox.latestCode());
    expect(screen.getByTestId('verificationSuccess')).toBeDefined();
    expect(moveOn).not.toHaveBeenCalled();

    // Leaving the page in that time must cancel the move, or the person would be taken on from a
    // page that is already closed.
    if (hasLeft) unmount();
    await pass(2000);
    expect(moveOn).toHaveBeenCalledTimes(calls);
  });

  // The same code is entered three times. First the service accepts it, but the update after it
  // fails. Then the update works, but `moveOn` rejects. The third time both work. Each try has to
  // go on from the step that failed rather than answer the challenge again, and so `moveOn` is
  // called twice, not three times.
  test('is not spent again when the update or the page fails after it', async () => {
    pool.setStanding(MAYA, 'sign-up pending');
    pool.failNext('updateVerificationType', 'UNKNOWN_ERROR');
    const { moveOn } = await open();
    moveOn.mockRejectedValueOnce(new Error('The next page is not ready.'));

    await enter(inbox.latestCode());
    expect(errorLine()).toMatch("couldn't check");
    await enter(inbox.latestCode());
    expect(errorLine()).toMatch("couldn't check");
    await enter(inbox.latestCode());

    expect(errorLine()).toBeUndefined();
    expect(moveOn).toHaveBeenCalledTimes(2);
    expect(pool.identityOf(MAYA).verification).toBe('OTP_VERIFIED');
  });

  test('changes a claim through the hooks, and updates no verification type', async () => {
    const type = 'unverified_kms_phone';
    const claim = await PersonAuthentication.encryptClaim(MAYA, '+12065550123');
    const { idenzaUser } = await ClaimEditAuthentication.initiateClaimEdit(MAYA, type, claim);
    // This failure is never meant to be used up: if the page updated the verification type here,
    // it would meet the failure and the test would break.
    pool.failNext('updateVerificationType', 'UNKNOWN_ERROR');
    const { moveOn } = await open({
      initialUserSession: idenzaUser,
      respondToChallengeHook: ClaimEditAuthentication.respondToClaimEditChallenge,
      // The hook has to return the session of the new challenge, as the next code is the answer to
      // that one.
      sendNewCodeHook: async (personId) =>
        (await ClaimEditAuthentication.resendClaimEditChallenge(personId, type, claim)).idenzaUser,
    });

    await askForNewCode();
    await enter(inbox.latestCode());

    // One message comes from starting the edit and one from the new code, both to the claimed
    // number.
    expect(inbox.messages().map(({ to }) => to)).toEqual(['+12065550123', '+12065550123']);
    expect(moveOn).toHaveBeenCalledOnce();
    expect(await PersonAuthentication.getClaims()).toMatchObject({ phoneNumber: '+12065550123' });
  });
});

describe('a code that is refused', () => {
  // Just six digits are accepted. Blanks around them are dropped, as the sign-up test shows, but
  // the blank within "123 45" is not.
  test.each(['', '12345', '1234567', '12a456', '123 45'])(
    '"%s" never leaves the phone',
    async (code) => {
      const onInvalidCodeHook = vi.fn();
      await open({ onInvalidCodeHook });

      await enter(code);

      expect(errorLine()).toBe(OtpTexts.VALIDATION_ERROR);
      expect(onInvalidCodeHook).toHaveBeenCalledOnce();
      // A submit that reaches the service leaves metrics, so the empty list shows that the check
      // ended before that.
      expect(metrics.list('SubmitCode')).toEqual([]);
    },
  );

  // Four answers are possible for a code. After the second, two are left; after the third, a sheet
  // warns of the last; the fourth ends the entry through the handler.
  test('the third wrong one warns, and the fourth locks out', async () => {
    const { lockOut } = await open();

    await enter(WRONG);
    await enter(WRONG);
    expect(errorLine()).toMatch('two tries left');
    await enter(WRONG);
    expect(screen.getByRole('heading', { name: 'One try left' })).toBeDefined();
    // The warning is a sheet, so it is closed before the last code is entered.
    press('Try again');
    await pass(600);
    expect(lockOut).not.toHaveBeenCalled();

    await enter(WRONG);
    expect(lockOut).toHaveBeenCalledOnce();
  });

  test('presses during a check change nothing, however long it takes', async () => {
    const { moveOn } = await open();
    // Holds the answer back until `goOn`, so that the later presses surely fall within the check.
    const stop = steps.stopBefore('PersonAuthentication.respondToChallenge');

    fireEvent.change(field(), { target: { value: inbox.latestCode() } });
    pressDoneKey();
    pressDoneKey();
    // The third press comes a full second after the others. It must be ignored because the check
    // still runs, not because it follows quickly.
    await pass(1000);
    pressDoneKey();
    expect(field().readOnly).toBe(true);
    expect(errorLine()).toBeUndefined();

    stop.goOn();
    await waitFor(() => expect(moveOn).toHaveBeenCalledOnce());
    // The press that counted is recorded as 0, and each ignored one as 1.
    expect(metrics.values('SubmitCode', 'Debounce')).toEqual([0, 1, 1]);
  });

  test.each([
    { minutes: 2, sheet: 'This code no longer works' },
    { minutes: 4, sheet: 'Your code has expired' },
  ])('ended after $minutes minutes, it is replaced from the sheet', async ({ minutes, sheet }) => {
    const { moveOn } = await open();
    const code = inbox.latestCode();
    // A second sign-in starts a new challenge, so the code read before it stops working, whatever
    // its age. The age only decides the sheet: two minutes are within the code's three-minute
    // lifetime, and four are beyond it.
    await PersonAuthentication.signIn(MAYA);
    clock.jump(minutes * 60_000);

    await enter(code);
    expect(screen.getByRole('heading', { name: sheet })).toBeDefined();
    press('Send a new code');
    await pass(600);
    await enter(inbox.latestCode());

    expect(moveOn).toHaveBeenCalledOnce();
  });

  test('without a network it can be submitted again', async () => {
    const onNetworkErrorHook = vi.fn();
    const { moveOn } = await open({ onNetworkErrorHook });
    network.goOffline();

    await enter(inbox.latestCode());
    expect(lastToast()).toBe('claim_verification_network_error_toast');
    expect(onNetworkErrorHook).toHaveBeenCalledOnce();
    expect(metrics.values('SubmitCode', 'Request.NetworkError')).toEqual([1]);

    network.goOnline();
    // The same code still works, so the attempt without a network didn't cost it.
    await enter(inbox.latestCode());
    expect(moveOn).toHaveBeenCalledOnce();
  });
});

// Runs the same three failures at both steps that ask the service, as each has to end in the same
// handler and toast wherever it occurs.
describe.each([
  { step: 'a submit', operation: 'respondToChallenge', run: () => enter(WRONG) },
  { step: 'a new code', operation: 'signIn', run: askForNewCode },
] as const)('at $step', ({ operation, run }) => {
  test.each([
    ['USER_LOCKED_OUT', 'onFailedAllChallengeAttemptsHandler', undefined],
    ['SIGN_UP_EXPIRED', 'onSignUpExpired', 'claim_verification_user_sign_up_expired_error_toast'],
    [
      'USER_NOT_FOUND',
      'onChallengeUserNotFoundHook',
      'claim_verification_user_not_found_error_toast',
    ],
  ] as const)('%s goes to %s', async (failure, name, toast) => {
    const handler = vi.fn();
    // The page is opened before the failure is set. In the other order, the sign-in within `open`
    // would use up a failure meant for the new code.
    await open({ [name]: handler });
    pool.failNext(operation, failure);

    await run();

    expect(handler).toHaveBeenCalledOnce();
    // A lockout shows no toast, so undefined is expected there.
    expect(lastToast()).toBe(toast);
  });
});

describe('a new code', () => {
  test('clears the field, and brings new tries', async () => {
    await open();
    await enter(WRONG);
    await enter(WRONG);

    await askForNewCode();
    expect([field().value, errorLine()]).toEqual(['', undefined]);

    // The count of wrong codes starts again with the new code: this third wrong answer gets the
    // text for a first one, not the warning of a last try.
    await enter(WRONG);
    expect(errorLine()).toMatch('Please try again');
  });

  test('that could not be sent is reported, and the entry stays as it was', async () => {
    await open();
    fireEvent.change(field(), { target: { value: '123' } });
    // Makes the service refuse the next sign-in, and with it the new code.
    pool.setStanding(MAYA, 'opted out');

    await askForNewCode();

    expect(lastToast()).toBe('claim_verification_new_code_error_toast');
    // The field must be free again, or a failed request would leave the person with no way to
    // enter the old code.
    expect([field().value, field().readOnly]).toEqual(['123', false]);
  });

  test('is warned of after the third and the fourth', async () => {
    await open();
    const warnings = [];
    // `sent` is the number of new codes already sent when the sheet opens, so the index in
    // `warnings` is that number too.
    for (let sent = 0; sent <= 5; sent += 1) {
      press("Didn't get a code?");
      await pass(600);
      warnings.push(screen.queryByText(/one more code|lock you out/)?.textContent);
      press('Send a new code');
      await pass(600);
    }

    // From index 2 on, the sheet says nothing after two codes, warns after three and after four,
    // and says nothing again after five.
    expect(warnings.slice(2)).toEqual([
      undefined,
      OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_LAST_TRY,
      OtpTexts.DIDNT_RECEIVE_CODE_MODAL_TEXT_LOCKOUT,
      undefined,
    ]);
  });
});

describe('the way out of a sheet', () => {
  async function leaveBy(link: string) {
    press("Didn't get a code?");
    await pass(600);
    // Searches within the sheet only, so that the same words elsewhere on the page can't be
    // pressed by mistake.
    fireEvent.click(within(screen.getByTestId('didntReceiveCodeModal')).getByText(link));
    await pass(600);
  }

  test('is help for a person who is signed in', async () => {
    const onNavigateToHelpPageHandler = vi.fn();
    await open({ onNavigateToHelpPageHandler });
    await leaveBy('Get help');
    expect(onNavigateToHelpPageHandler).toHaveBeenCalledOnce();
  });

  test('is verifying later where that is allowed, after a question', async () => {
    const onVerifyLaterHandler = vi.fn();
    await open({ signInState: 'SignedOut', allowVerifyLater: true, onVerifyLaterHandler });

    await leaveBy('Verify later');
    // The link only leads to a second sheet. The handler must wait for the confirmation there.
    expect(onVerifyLaterHandler).not.toHaveBeenCalled();
    fireEvent.click(screen.getByTestId('verifyLater-confirm'));

    expect(onVerifyLaterHandler).toHaveBeenCalledOnce();
  });

  test('is signing out otherwise', async () => {
    // Signing out reaches beyond this page, so the test sets up the app's store and a band
    // deregistration that does nothing.
    initializeStatumFromManifests({ common: commonManifestStore });
    dispatch(commonInit());
    installBandDeregistration(async () => {});
    await open({ signInState: 'SignedOut' });
    await leaveBy('Sign out');
    // The sign-out goes on after the press, so the result is polled for.
    await waitFor(() => expect(pool.signedInPersonId()).toBeUndefined());
  });
});

test('the instructions name where the code went, until it is verified', () => {
  const during = (codeVerificationState: CodeVerificationState) =>
    getOTPCodeVerificationInstructions({ claimVerificationType: 'PHONE', codeVerificationState });

  expect(during('VERIFYING')).toBe(OtpTexts.NUMBER_DESCRIPTION);
  expect(during('VERIFIED')).toBeUndefined();
});
