import { beforeEach, expect, test, vi } from 'vitest';

import type { UISyncManager } from '#connectivity/sync-state';
import { simulatedCloud } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  begin,
  keptKeys,
  pass,
  passMinutes,
  sessionsOf,
  setClock,
  startEngine,
  type Engine,
} from './engine.fixtures';

const { appState, band, steps } = simulatedPhone;
const service = simulatedCloud.service('healthData');

let engine: Engine;
const send = vi.fn<UISyncManager['send']>(() => Promise.resolve());

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  engine = await startEngine();
  const { initialUISyncState, UISyncManagerRef } = await import('#connectivity/sync-state');
  const manager = { send, onChange: () => () => {}, getState: () => initialUISyncState };
  UISyncManagerRef.notifyManagerListeners(manager);

  setClock('10:00');
  begin(engine);
  await passMinutes(1.5);
  send.mockClear();
});

test('after a sleep the band syncs, and the service has the workout up to now', async () => {
  appState.set('background');
  setClock('11:00');
  appState.set('active');
  await pass(1000);

  expect(send).toHaveBeenCalledOnce();
  expect(sessionsOf()).toMatchObject([{ time: ['10:00', '11:00'] }]);
});

test('a workout that the service was too ill to take is sent on the next return', async () => {
  service.refuse(503);
  setClock('10:30');
  void engine.stopLiveWorkout();
  await passMinutes(1);
  service.recover();
  appState.set('background');
  await passMinutes(1);
  appState.set('active');
  await pass(5000);

  expect(sessionsOf()).toMatchObject([{ time: ['10:00', '10:30'] }]);
  expect(keptKeys()).toEqual([]);
});

test('a band that is back in reach syncs with the next update', async () => {
  band.leaveReach();
  await pass(5000);
  band.enterReach();
  await passMinutes(1);
  expect(send).toHaveBeenCalledOnce();
});

test('a pause is written though the band is slow to answer', async () => {
  void engine.stopLiveWorkout();
  await passMinutes(1);
  steps.silence('Connectivity.setIntState');
  begin(engine);
  await pass(200);
  engine.pauseLiveWorkout();
  await pass(200);
  engine = await startEngine();
  expect(engine.updater.session).toMatchObject({ sessionState: 'inactive' });
});
