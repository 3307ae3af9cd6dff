/*
 * Covers two kinds of developer overrides. The room and the device are set through their hooks and
 * must show up in a copy of the summary, but only in a debug build. The priority in the home feed
 * is loaded through `launch`, where a second start stands for a restart: the module begins anew
 * while the simulated storage keeps its content.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import { describe, expect, onTestFinished, test } from 'vitest';

import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import type { SleepSummarySchema } from '../index';
import { dayWith, monthWith, weekWith } from '../summary.fixtures';
import {
  useDebugEnvironmentOverrides,
  useDebugSourceAttributesOverrides,
  type DebugEnvironmentOverrideState,
} from './controls';
import { useDebugOverrideSleepSchema } from './useDebugOverrideSleepSchema';

const KEY = 'SleepDebugHomeFeedSleepPriorityOverride';

const points = [{ startTime: '2025-06-13', value: 30 }];
/**
 * The readings differ from one another so that swapped fields would show, and the null one covers
 * a reading without data.
 */
const ROOM: DebugEnvironmentOverrideState = {
  type: 'override',
  AmbientLightLevel: 123,
  LightDisturbances: 456,
  RoomHumidity: 789,
  RoomTemperature: null,
  sleepEnvironmentalArchitecture: { LightDisturbanceIntervals: { featureStatus: 'Unavailable' } },
  AmbientLightLevelDataPoints: points,
  LightDisturbancesDataPoints: [],
  RoomHumidityDataPoints: points,
  RoomTemperatureDataPoints: [],
};

/** Gives the summary with a room and a device that a developer has made up. */
function overridden(schema: SleepSummarySchema) {
  // One render holds all three hooks, so setting an override renders the summary's hook again and
  // `result.current` has the new copy.
  const { result } = renderHook(() => ({
    room: useDebugEnvironmentOverrides(),
    source: useDebugSourceAttributesOverrides(),
    schema: useDebugOverrideSleepSchema(schema),
  }));
  const { room, source } = result.current;
  // The controls belong to the module and would carry their values into the next test, so they are
  // put back even when this one fails.
  onTestFinished(() =>
    act(() => {
      room[1]({ type: 'no-override' });
      source[1]({ type: 'no-override' });
    }),
  );
  // Without an override the very same object must come back, not an equal copy.
  expect(result.current.schema).toBe(schema);

  act(() => {
    room[1](ROOM);
    source[1]({ type: 'device', deviceTypeId: 'lamp' });
  });
  return result.current.schema;
}

/**
 * A null reading stays 'Available' with an empty container. The skin temperature is omitted
 * although the day below is made with one.
 */
const biometrics = {
  AmbientLightLevel: { featureStatus: 'Available', value: { value: { value: 123, unit: null } } },
  RoomTemperature: { featureStatus: 'Available', value: { value: null } },
  SkinTemperature: { featureStatus: 'Omit' },
};
const graphData = {
  RoomHumidityDataPoints: { featureStatus: 'Available', value: points },
  SkinTemperatureDataPoints: { featureStatus: 'Omit' },
};

// Only the day has a device and light intervals, and only the week and the month have graphs, so
// each row expects just the parts that its kind holds.
test.each([
  [
    dayWith('2025-06-13', { SkinTemperature: 1 }),
    {
      biometrics,
      sleepEnvironmentalArchitecture: ROOM.sleepEnvironmentalArchitecture,
      sourceAttributes: { type: 'Device', deviceTypeId: 'lamp' },
    },
  ],
  [weekWith('2025-06-13'), { biometrics, graphData }],
  [monthWith('2025-06-13'), { biometrics, graphData }],
])('a developer can make up a room and a device', (schema, data) => {
  // The text is taken beforehand to prove that the summary passed in isn't changed.
  const before = JSON.stringify(schema);

  expect(overridden(schema)).toMatchObject({ type: schema.type, data });
  expect(JSON.stringify(schema)).toBe(before);
});

// The overrides are set here as well, so getting the same object back shows that the kind of build
// alone holds them off.
test('a build for others overrides nothing', () => {
  simulatedPhone.build.setType('store');
  const schema = dayWith('2025-06-13');
  expect(overridden(schema)).toBe(schema);
});

describe('the priority in the home feed', () => {
  const start = () => launch(() => import('./homeFeedPriority'));

  test.each([
    ['true', true],
    ['false', false],
    [null, null],
  ])('is stored as %s', async (text, expected) => {
    // For the null row nothing is stored, which must read as "no choice" and not as false.
    if (text) simulatedPhone.storage.set(KEY, text);
    const app = await start();
    expect(await app.getDebugHomeFeedSleepPriorityState()).toBe(expected);
  });

  test('outlives a restart, and is on every screen at once', async () => {
    const app = await start();
    // Both hooks come from the same start and so share one control. The start further down has a
    // control of its own and can know the choice only from storage.
    const [page, other] = [1, 2].map(() => renderHook(app.useDebugHomeFeedSleepPriority));
    await act(async () => page?.result.current[1](true));

    expect(other?.result.current[0]).toBe(true);
    expect(await (await start()).getDebugHomeFeedSleepPriorityState()).toBe(true);
  });

  test('that is chosen while the stored one is read counts', async () => {
    simulatedPhone.storage.set(KEY, 'false');
    const app = await start();
    const { result } = renderHook(app.useDebugHomeFeedSleepPriority);
    // The read is deliberately not awaited yet, so that the choice falls in the middle of it. The
    // getter looks at the control again once the storage has answered, which keeps the stored
    // 'false' from replacing true.
    const reading = app.getDebugHomeFeedSleepPriorityState();
    await act(async () => result.current[1](true));

    await reading;
    await waitFor(() => expect(result.current[0]).toBe(true));
  });

  test("stays when it can't be stored", async () => {
    const app = await start();
    const { result } = renderHook(app.useDebugHomeFeedSleepPriority);
    // The setter writes to storage before it touches the control, so a refused write leaves the
    // shown value at null.
    simulatedPhone.steps.refuse('KeyValueStore.setItem');

    await expect(act(async () => result.current[1](true))).rejects.toThrow(/./);
    expect(result.current[0]).toBeNull();
  });
});
