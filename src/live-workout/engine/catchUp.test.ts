import { beforeEach, expect, test, vi } from 'vitest';

import type { UISyncManager } from '#connectivity/sync-state';
import { simulatedPhone } from '#simulator/phone';

import { begin, pass, passMinutes, sessionsOf, setClock, startEngine } from './engine.fixtures';

const { appState, band } = simulatedPhone;

const send = vi.fn<UISyncManager['send']>(() => Promise.resolve());

beforeEach(async () => {
  vi.useFakeTimers();
  simulatedPhone.reset({ paired: true });
  const engine = await startEngine();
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

test('a band that is back in reach syncs with the next update', async () => {
  band.leaveReach();
  await pass(5000);
  band.enterReach();
  await passMinutes(1);
  expect(send).toHaveBeenCalledOnce();
});
