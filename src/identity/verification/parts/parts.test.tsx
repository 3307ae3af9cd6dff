import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { gatesOf } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch, renderPages } from '#simulator/testing';

import { ClaimEditChildPage, CompletePrivacySetupTooltip } from '../index';

const { personAuthentication: pool } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ signedIn: true }));

test('the frame of the claim pages goes back one page', async () => {
  const pages = { Claims: { screen: () => <ClaimEditChildPage pageTitle="Claims" /> } };
  const { pageNames } = await renderPages(pages, 'Claims', {}, { beneath: ['Profile'] });

  fireEvent.click(screen.getByRole('button', { name: 'Back' }));

  await waitFor(() => expect(pageNames()).toEqual(['Profile']));
});

test('the status icon warns until the person has verified', async () => {
  pool.setStanding('person-maya', 'opted out');
  render(<CompletePrivacySetupTooltip />);
  await screen.findByLabelText('Verification is not set up');

  act(() => pool.setStanding('person-maya', 'verified'));

  await waitFor(() => expect(screen.queryByLabelText('Verification is not set up')).toBeNull());
});

test('the status icon stops waiting, and does not warn, when the service fails', async () => {
  pool.failNext('getVerificationType', 'UNKNOWN_ERROR');
  render(<CompletePrivacySetupTooltip />);

  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(screen.queryByLabelText('Verification is not set up')).toBeNull();
});

test.each([
  { build: 'store', isTester: true, isShown: false },
  { build: 'debug', isTester: false, isShown: true },
  { build: 'beta', isTester: true, isShown: true },
  { build: 'beta', isTester: false, isShown: false },
] as const)('skipping in a $build build, tester: $isTester', async (example) => {
  simulatedPhone.build.setType(example.build);
  gatesOf().grant({ programs: example.isTester ? ['QA'] : [] });
  const app = await launch(async () => ({
    ...(await import('#platform/configuration')),
    ...(await import('#platform/feature-gates')),
    ...(await import('./SkipPrivacyButton')),
  }));
  app.initializeFeatureGateHandler(app.featureGateHandler);

  expect(await app.showSkipPrivacyButton()).toBe(example.isShown);
});
