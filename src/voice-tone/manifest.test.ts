/*
 * Checks that the voice tone page opens in the whole application, and that the feature's part of
 * the store is emptied when the current person is cleared.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startApplication } from '#simulator/testing';

test("the settings' page opens, and the next person finds nothing of this one in the store", async () => {
  simulatedPhone.reset({ paired: true });
  await startApplication();
  const { dispatch, getActionCreators, getState } = await import('#core/store');
  const origin = () => getState().verrinDomain?.enrollment.enrollmentOrigin;

  // Sets a value other than null, so that the last check can show it was reset.
  dispatch(getActionCreators().setEnrollmentOrigin('Settings'));
  await openPage('VBMBandBatteryPage');
  expect(await screen.findByRole('heading', { name: 'Voice tone' })).toBeDefined();
  expect(origin()).toBe('Settings');

  await (await import('#platform/authentication')).Authentication.clearCurrentPersonId();
  expect(origin()).toBeNull();
});
