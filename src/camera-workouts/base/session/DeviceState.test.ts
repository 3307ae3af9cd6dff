import { expect, test } from 'vitest';

import { AiwLogger } from '#camera-workouts/vocabulary';
import { simulatedPhone } from '#simulator/phone';

import { createDeviceState } from './DeviceState';

const { battery, platform } = simulatedPhone;

test("a phone's battery is its own, and that of a computer's simulator runs down", async () => {
  const deviceState = createDeviceState({ logger: AiwLogger });
  battery.setLevel(12);
  expect(await deviceState.getBatteryLevel()).toBe(12);
  expect(await deviceState.isCharging()).toBe(false);

  platform.set('ios', { deviceModel: 'Simulator x86_64' });
  const level = await deviceState.getBatteryLevel();
  expect(level).toBeGreaterThanOrEqual(39.9);
  expect(await deviceState.getBatteryLevel()).toBeCloseTo(level - 0.1);
  expect(await deviceState.isCharging()).toBe(true);
});
