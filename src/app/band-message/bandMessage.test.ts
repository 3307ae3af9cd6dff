import { act, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { seeHome, startApplication } from '#simulator/testing';

import { expectGone, press, startWith } from '../app.fixtures';
import { getString } from '../strings';

const { band, bandWithScreen, steps, storage, systemBack } = simulatedPhone;

const UNHEALTHY = getString('full_page_band_connection_title');
const ATTENTION = getString('full_page_attention_required_title');

async function showMessage(isBlocking = false) {
  await seeHome();
  const { dispatch, toggleFullPageModalAction } = await import('#core/store');
  const options = { reason: 'AttentionRequired', allowAppUsage: 'Blocked' } as const;
  act(() => dispatch(toggleFullPageModalAction(true, isBlocking ? options : undefined)));
}

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test.each([
  { model: 'rossel', paired: band },
  { model: 'view', paired: bandWithScreen },
] as const)(
  'an unhealthy session tells what to do with a $model, and can be closed',
  async ({ model, paired }) => {
    paired.pair();
    await startApplication();
    await showMessage();
    await screen.findByText(getString(`full_page_band_connection_instruction2_${model}`));

    act(() => systemBack.press());

    await expectGone(UNHEALTHY);
    expect(paired.isPaired()).toBe(true);
  },
);

test('pairing again forgets the band and leads into onboarding, which nothing covers', async () => {
  band.pair();
  const Start = vi.fn(() => null);
  await startWith({ rivuzeOnboardingShellManifest: { pages: { Start: { screen: Start } } } });
  await showMessage();

  await press(getString('full_page_band_connection_re_pair_button'));
  await press(getString('full_page_band_connection_confirmation_re_pair_button'));
  await waitFor(() => expect(Start).toHaveBeenCalled());
  expect(storage.get('StoredAccessory')).toBeNull();
  await expectGone(UNHEALTHY);

  const { rivuzeLifecycleManager } = await import('#core/lifecycle');
  act(() => rivuzeLifecycleManager.notifyOobeStart());
  await showMessage();
  expect(screen.queryByText(UNHEALTHY)).toBeNull();
});

test('a band that needs attention blocks the application until it is removed', async () => {
  async function removeBand() {
    await press(getString('full_page_attention_required_remove_button'));
    await press('Yes, remove it');
  }
  band.pair();
  await startApplication();
  await showMessage(true);
  await screen.findByText(ATTENTION);

  act(() => systemBack.press());
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  steps.refuse('StoredAccessory');
  await removeBand();
  await screen.findByText(getString('full_page_remove_band_error'));
  screen.getByText(ATTENTION);

  steps.recover('StoredAccessory');
  await removeBand();
  await expectGone(ATTENTION);
  expect(storage.get('StoredAccessory')).toBeNull();
});
