import { act, screen } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { open } from '../privacy.fixtures';

const { network, remoteConfiguration } = simulatedPhone;

beforeEach(() => simulatedPhone.reset({ onboarded: true }));

test('opened offline, it loads as soon as the network is back', async () => {
  network.goOffline();
  await open('PrivacyEducationPage');
  await screen.findByText(/Connect to the internet/);
  act(() => network.goOnline());
  await screen.findByTestId('webView');
});

test('an address that is not HTTPS is not opened', async () => {
  remoteConfiguration.setDocument('RivuzePrivacy-1.0', {
    PRIVACY_EDUCATION_URL: 'http://pages.simulated.test/privacy',
  });
  await open('PrivacyEducationPage');
  await screen.findByText("We're Sorry");
  expect(screen.queryByTestId('webView')).toBeNull();
});
