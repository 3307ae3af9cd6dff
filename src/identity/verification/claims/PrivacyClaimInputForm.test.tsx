import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { createRef } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';

import { DuplicateClaimException, NetworkError, PersonAuthentication } from '#platform/persons';
import { sleep } from '#platform/utilities';
import { simulatedPhone } from '#simulator/phone';

import { PrivacyClaimInputForm, type PrivacyClaimInputFormHandle } from '../index';

const { personAuthentication: pool, inbox } = simulatedPhone;
const MAYA = 'person-maya';

const field = () => screen.getByRole<HTMLInputElement>('textbox');
const errorLine = () => screen.queryByTestId('claim-input-form-error-message')?.textContent;
const press = async (testID: string) => fireEvent.click(await screen.findByTestId(testID));

function open(allowVerifyLater = false) {
  const form = createRef<PrivacyClaimInputFormHandle>();
  const page = { codeSent: vi.fn(), failed: vi.fn(), invalid: vi.fn(), putOff: vi.fn() };
  render(
    <PrivacyClaimInputForm
      ref={form}
      personId={MAYA}
      allowVerifyLater={allowVerifyLater}
      onProcessConfirmedClaim={async (claimType, verificationType, encryptedClaim) => {
        await PersonAuthentication.signUp(MAYA, await encryptedClaim, claimType);
        await PersonAuthentication.signIn(MAYA);
        page.codeSent(verificationType);
      }}
      onProcessConfirmedClaimException={page.failed}
      invalidClaimHook={page.invalid}
      verifyLaterConfirmedHook={page.putOff}
    />,
  );

  function submit(text: string) {
    fireEvent.change(field(), { target: { value: text } });
    act(() => form.current?.submit());
  }
  return { ...page, submit };
}

beforeEach(() => {
  simulatedPhone.reset({ signedIn: true });
  pool.setStanding(MAYA, 'never signed up');
});

test('a number is shown as it will be used, and gets one code however often it is confirmed', async () => {
  const { submit, codeSent } = open();
  fireEvent.click(screen.getByRole('radio', { name: 'Mobile number' }));

  submit('206-555-0123');
  expect(screen.getByTestId('inputVerification-MessageString').textContent).toBe(
    '+1 (206) 555-0123',
  );
  const confirm = screen.getByTestId('inputVerification-confirm');
  act(() => [confirm, confirm].forEach((button) => button.click()));

  await waitFor(() => expect(codeSent).toHaveBeenCalledExactlyOnceWith('PHONE'));
  expect(inbox.messages().map(({ to }) => to)).toEqual(['+12065550123']);
});

test.each([
  ['maya@example', 'Enter a valid email address.'],
  ['@example.com'.padStart(51, 'm'), 'Use an address of 50 characters or fewer.'],
])('"%s" is refused on the phone, until the person types again', (text, message) => {
  const { submit, invalid } = open();

  submit(text);
  expect(errorLine()).toBe(message);
  expect(invalid).toHaveBeenCalledWith('unverified_kms_email');
  expect(screen.queryByTestId('inputVerificationBottomSheet')).toBeNull();

  fireEvent.change(field(), { target: { value: 'm' } });
  expect(errorLine()).toBeUndefined();
});

test('a failed encryption waits for the confirmation, and the next submit starts another', async () => {
  const { submit, failed, codeSent } = open();
  pool.failNext('encryptClaim', 'NETWORK_ERROR');

  submit('new@example.com');
  await act(() => sleep(20));
  expect(failed).not.toHaveBeenCalled();
  await press('inputVerification-confirm');
  await waitFor(() =>
    expect(failed).toHaveBeenCalledWith(expect.any(NetworkError), 'unverified_kms_email'),
  );

  submit('new@example.com');
  await press('inputVerification-confirm');
  await waitFor(() => expect(codeSent).toHaveBeenCalledWith('EMAIL'));
});

test("another person's claim is explained, and can lead to verifying later", async () => {
  const { submit, failed, putOff } = open(true);

  submit(pool.identityOf('person-jonas').claims.unverified_kms_email ?? '');
  await press('inputVerification-confirm');
  await press('verifyLaterDuplicateClaimDetected');
  await press('verifyLater-confirm');

  expect(errorLine()).toBe('This email address is already in use');
  expect(failed).toHaveBeenCalledWith(expect.any(DuplicateClaimException), 'unverified_kms_email');
  expect(putOff).toHaveBeenCalledOnce();
});

test('a claim that the service refuses gets the error line', async () => {
  const { submit, failed } = open();
  pool.failNext('signUp', 'INVALID_CLAIM');

  submit('new@example.com');
  await press('inputVerification-confirm');

  await waitFor(() => expect(errorLine()).toBe('Enter a valid email address.'));
  expect(failed).toHaveBeenCalledOnce();
});
