import { screen } from '@testing-library/react';
import { test } from 'vitest';

import { simulatedHealthData } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { openPage } from '#simulator/testing';

import { openSettings } from '../settings.fixtures';

test.each([
  [undefined, /what the light means/i, /everything on your Orvel Band/],
  ['unknown', /what the light means/i, /everything on your Orvel Band/],
  ['qzv', /using your band/i, /everything on your Orvel Vistel/],
])('the guide for %s', async (deviceName, section, resetDetails) => {
  simulatedPhone.reset({ onboarded: true });
  await openSettings();
  await openPage('BandGuide', { deviceName });
  await screen.findByText(section);
  screen.getByText(resetDetails);
  screen.getByLabelText('The band on a left wrist');
});

test('the guide shows the band on the wrist that the profile names', async () => {
  simulatedPhone.reset({ onboarded: true });
  simulatedHealthData.setProfile('person-maya', { rosselWrist: 'Right' });
  await openSettings();
  await openPage('BandGuide', {});
  await screen.findByLabelText('The band on a right wrist');
});
