/*
 * Drives the battery page on the simulated phone and checks what is shown and what is stored,
 * including the timing of deferred readings.
 */
import { act } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';

import { isShown, open, pass, press } from '../developer.fixtures';

const { appState, storage } = simulatedPhone;

/**
 * A missing entry is parsed as the text "null", so the result is null and not a parsing error.
 */
const recorded = (): unknown =>
  JSON.parse(storage.get('StoredAccessoryDeviceInformation') ?? 'null');

async function goTo(state: 'active' | 'background') {
  act(() => appState.set(state));
  await pass();
}

beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  await open('BatteryLevelDebugPage');
});

test('readings go through the listener, and the target stays within 0 and 100', async () => {
  expect(isShown('Level -, scale -')).toBe(true);

  // The arrow is pressed at 100, so the level must stay there.
  for (const name of ['100', '→', 'Send']) await press(name);
  expect(isShown('Level 100, scale 100')).toBe(true);

  await press(/^charging/i, 'radio');
  // At 0 the left arrow changes nothing, and the right one then gives 5.
  for (const name of ['0', '←', '→', 'Send']) await press(name);
  expect(recorded()).toMatchObject({
    serialNumber: 'TestDSN',
    batteryLevel: 5,
    batteryStatus: 'CHARGING',
  });
});

test('only the last deferred reading is sent, and only until the return', async () => {
  await press('Send in the background', 'switch');
  await press('Send');
  await press('128/255');
  expect(recorded()).toBeNull();

  await goTo('background');
  await goTo('active');
  expect(isShown('Level 128, scale 255')).toBe(true);

  // With the switch off again, 1/10 is sent at once. Going to the background afterwards must not
  // bring back 128/255, which would overwrite it.
  await press('Send in the background', 'switch');
  await press('1/10');
  await goTo('background');
  expect(recorded()).toMatchObject({ batteryLevel: 1 });
});
