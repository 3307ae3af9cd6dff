import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { openPage, startOnEmptyHome } from '#simulator/testing';

import { press } from '../settings.fixtures';

test('the demonstration follows a treatment, gathers channels, and refreshes on demand', async () => {
  simulatedPhone.reset({ paired: true });
  simulatedPhone.gates.setTreatment('DemoDeviceGatedFeature', 'T2');
  await startOnEmptyHome();
  await openPage('FederatedSettingsDebugPage');

  await screen.findByText('device type 2');
  expect(await screen.findAllByText(/^a widget from the/)).toHaveLength(2);
  await screen.findByText('Init Text');
  await press('Refresh the slot');
  await screen.findByText(/^Refreshed at/);

  await press(/^ToggleBottomSheet/);
  await screen.findByText('Headline Text');
});
