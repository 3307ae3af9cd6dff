import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { NativeAuthentication } from '#native';
import { ONE_HOUR_MS, ONE_MINUTE_MS, TimeoutError } from '#platform/utilities';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import * as persons from '../index';
import { toNamedError } from './errors';

const { PersonAuthentication: auth, PcaPersonAuthentication: pin } = persons;
const { clock, inbox, network, personAuthentication: pool, pinDialog } = simulatedPhone;

const MAYA = 'person-maya';
const THEO = 'person-theo';

async function signUp(email: string) {
  await auth.signUp(THEO, await auth.encryptClaim(THEO, email), 'unverified_kms_email');
}

async function optOut() {
  await auth.signUpPrivacyOptOut(THEO);
  const result = await auth.signIn(THEO);
  expect(persons.hasSentCode(result)).toBe(false);
  await auth.respondToChallengePrivacyOptOut(result.idenzaUser);
}

async function askToAddNumber() {
  const claim = await auth.encryptClaim(MAYA, '+12065550100');
  await auth.updateClaimEditAttributes('unverified_kms_phone', claim);
  return auth.signIn(MAYA);
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  addPerson('maya', { id: THEO, name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
});

describe('a new person', () => {
  beforeEach(() => NativeAuthentication.setCurrentPersonId(THEO));

  test("is unknown, and has nothing of the former person's session", async () => {
    await expect(auth.signIn(THEO)).rejects.toBeInstanceOf(persons.UserNotFoundException);
    for (const ask of [auth.getClaims, auth.getIdenzaAccessToken, pin.getPcaVerificationType]) {
      await expect(ask()).rejects.toBeInstanceOf(persons.UserNotSignedInException);
    }
  });

  test('puts verification off, and later verifies an address', async () => {
    const types: string[] = [];
    onTestFinished(auth.subscribeToVerificationTypeChange((type) => types.push(type)));
    await optOut();
    expect(inbox.messages()).toEqual([]);
    expect(await auth.isPrivacyEnabled()).toBe(false);

    await signUp('theo@example.com');
    const { idenzaUser } = await auth.signIn(THEO);
    await auth.sendChallengeResponseWithoutUpdateVerificationType(idenzaUser, inbox.latestCode());
    expect(await auth.getVerificationType()).toBe('OptOut');

    await auth.updateVerificationType();
    expect(types).toEqual(['Verified']);
    expect(await auth.isPrivacyEnabled()).toBe(true);
    expect(await pin.getPcaVerificationType()).toBe('OTP_VERIFIED');
  });

  test('may still put it off after a sign-up, but not after its code', async () => {
    await signUp('theo@example.com');
    await optOut();

    pool.setStanding(THEO, 'verified');
    await expect(optOut()).rejects.toBeInstanceOf(persons.UsernameExistsException);
  });

  test.each([
    ['Jonas@example.com', persons.DuplicateClaimException],
    ['theo at@example.com', persons.InvalidClaimException],
  ])("can't sign up as %s", async (email, Refusal) => {
    await expect(signUp(email)).rejects.toBeInstanceOf(Refusal);
  });

  test('finds the sign-up expired after a quarter of an hour', async () => {
    await signUp('theo@example.com');
    clock.jump(15 * ONE_MINUTE_MS);
    await expect(auth.signIn(THEO)).rejects.toBeInstanceOf(persons.UserSignUpExpiredException);
  });
});

describe('a code', () => {
  test.each([
    ['a newer one', () => auth.signIn(MAYA)],
    ['three minutes', async () => clock.jump(3 * ONE_MINUTE_MS)],
  ])('is spoilt by %s', async (_, spoil) => {
    const { idenzaUser } = await auth.signIn(MAYA);
    const code = inbox.latestCode();
    await spoil();
    await expect(auth.respondToChallenge(idenzaUser, code)).rejects.toBeInstanceOf(
      persons.SessionExpiredException,
    );
  });

  test("can't be skipped by opting out, nor used twice", async () => {
    const { idenzaUser } = await auth.signIn(MAYA);
    const answer = () => auth.respondToChallenge(idenzaUser, inbox.latestCode());

    await expect(auth.respondToChallengePrivacyOptOut(idenzaUser)).rejects.toBeInstanceOf(
      persons.UnhandledAuthError,
    );
    expect(persons.isProof(await answer())).toBe(true);
    await expect(answer()).rejects.toBeInstanceOf(persons.SessionExpiredException);
  });

  test('is proved by the one answer that says so, and by none that nobody knows', () => {
    const unknown: persons.ChallengeResponse = JSON.parse('{ "type": "ChallengePending" }');
    expect(persons.isProof(unknown)).toBe(false);
  });

  test('locks the person out for a while when it was wrong four times', async () => {
    const { idenzaUser } = await auth.signIn(MAYA);
    for (let count = 0; count < 4; count++) await auth.respondToChallenge(idenzaUser, '000000');

    await expect(auth.respondToChallenge(idenzaUser, inbox.latestCode())).rejects.toBeInstanceOf(
      persons.UserLockoutException,
    );
    await expect(auth.signIn(MAYA)).rejects.toBeInstanceOf(persons.UserLockoutException);
    clock.jump(15 * ONE_MINUTE_MS);
    expect(persons.hasSentCode(await auth.signIn(MAYA))).toBe(true);
  });
});

describe('a new claim', () => {
  test('counts once its code is entered, and neither reaches the log', async () => {
    const { idenzaUser } = await askToAddNumber();
    expect((await auth.getClaims()).phoneNumber).toBeUndefined();

    await auth.respondToChallenge(idenzaUser, inbox.latestCode());
    expect(await auth.getClaims()).toEqual({
      userName: MAYA,
      email: 'maya@example.com',
      phoneNumber: '+12065550100',
    });
    const written = [...simulatedPhone.log.messages(), ...simulatedPhone.steps.list()].join();
    expect(written).not.toMatch(new RegExp(`2065550100|${inbox.latestCode()}`));
  });

  test('gets no later code when it was given up', async () => {
    await askToAddNumber();
    await auth.signIn(MAYA);
    expect(inbox.messages().map(({ to }) => to)).toEqual(['+12065550100', 'maya@example.com']);
  });
});

describe('the session', () => {
  test('has its token offline until that expires', async () => {
    const getToken = async () => (await auth.getIdenzaAccessToken()).getJwtToken();
    const first = await getToken();
    network.goOffline();
    expect(await getToken()).toBe(first);

    clock.jump(ONE_HOUR_MS);
    await expect(getToken()).rejects.toBeInstanceOf(persons.NetworkError);
    network.goOnline();
    expect(await getToken()).not.toBe(first);
  });

  test("ends with the account's", async () => {
    await NativeAuthentication.logOut();
    simulatedPhone.authentication.answerAutomatically({ accountId: 'maya' });
    await NativeAuthentication.logIn();
    await expect(auth.isPrivacyEnabled()).rejects.toBeInstanceOf(persons.UserNotSignedInException);
  });
});

describe('the PIN', () => {
  test('is set up however long the person takes', async () => {
    vi.useFakeTimers();
    const enrolment = pin.initiatePinEnrollment();
    await vi.advanceTimersByTimeAsync(ONE_HOUR_MS);
    expect(pinDialog.question()).toBe('set-up');

    pinDialog.answer('right');
    await enrolment;
    expect(await pin.getPcaVerificationType()).toBe('PCA_PIN_VERIFIED');
  });

  test('is not set up when the dialog is closed', async () => {
    pinDialog.answerAutomatically('cancel');
    const failure = await pin.initiatePinEnrollment().catch((error: unknown) => error);

    expect(failure).toBeInstanceOf(persons.UserCancelledException);
    expect(await persons.isUserCancelledError(failure)).toBe(true);
    expect(await pin.getPcaVerificationType()).toBe('OTP_VERIFIED');
  });

  test.each([
    ['right', true],
    ['wrong', false],
    ['cancel', false],
  ] as const)('answered with "%s" is verified: %s', async (answer, isVerified) => {
    pool.setStanding(MAYA, 'PIN');
    pinDialog.answerAutomatically(answer);
    expect(await pin.initiatePinVerification()).toBe(isVerified);
  });
});

describe('failures', () => {
  test.each([
    ['UserNotFoundException', persons.UserNotFoundException],
    ['UserCancelledException', persons.UserCancelledException],
    ['something new', persons.UnhandledAuthError],
  ])('a phone may name them by their class: %s', (name, Failure) => {
    expect(toNamedError({ code: name })).toBeInstanceOf(Failure);
    expect(toNamedError(Object.assign(new Error(), { name, code: '7' }))).toBeInstanceOf(Failure);
  });

  test.each([
    ['TIMEOUT', TimeoutError],
    ['CLAIM_UNREACHABLE', persons.InvalidClaimForNotificationException],
    ['VERIFICATION_TYPE_NOT_UPDATED', persons.UpdateIdenzaVerificationTypeException],
    ['UNKNOWN_ERROR', persons.UnhandledAuthError],
  ] as const)('%s has its class', async (code, Failure) => {
    pool.failNext('signIn', code);
    await expect(auth.signIn(MAYA)).rejects.toBeInstanceOf(Failure);
    await expect(auth.signIn(MAYA)).resolves.toBeDefined();
  });

  test('a phone that never answers costs the time limit', async () => {
    vi.useFakeTimers();
    simulatedPhone.steps.silence('PersonAuthentication.signIn');
    const outcome = auth.signIn(MAYA).catch((error: unknown) => error);
    await vi.advanceTimersByTimeAsync(15_000);
    expect(await outcome).toBeInstanceOf(TimeoutError);
  });

  test("the refresh that nobody waits for doesn't reject", async () => {
    network.goOffline();
    await expect(auth.forceRefreshEncryptedMapAccessToken(MAYA)).resolves.toBeUndefined();
  });

  test.each([
    ['USER_CANCELLED', true],
    ['UserCancelledException', true],
    ['NETWORK_ERROR', false],
  ])("the account's %s is a cancellation: %s", async (code, isCancelled) => {
    expect(await persons.isUserCancelledError({ code })).toBe(isCancelled);
  });
});

test.each(pool.standings)('the simulated pool knows a person as "%s"', (standing) => {
  pool.setStanding(MAYA, standing);
  expect(pool.standingOf(MAYA)).toBe(standing);
});
