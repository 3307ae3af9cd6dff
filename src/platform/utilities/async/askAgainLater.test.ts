/*
 * Measures on fake timers how long `askAgainLater` pauses, and what makes it wait longer. Each
 * test launches its own phone, because the random factor is fixed when the module loads.
 * `timePause` turns a number of failures into measured minutes, while the tests vary the service's
 * answers, the network or the app state around it.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { simulatedCloud, simulatedSettings } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

const MINUTE = 60_000;
const { appState, network } = simulatedPhone;

beforeEach(() => void vi.useFakeTimers());

/** Starts a separate phone. */
async function startPhone() {
  const [{ askAgainLater }, { nativeFetch }] = await launch(() =>
    Promise.all([import('./askAgainLater'), import('#native')]),
  );
  /** Measures the pause after that many failures, in minutes. */
  async function timePause(failures: number) {
    const begin = Date.now();
    let pause: number | undefined;
    askAgainLater(failures, () => (pause = (Date.now() - begin) / MINUTE));
    // Ends with the second in which `ask` is called, and would never end without that call.
    while (pause === undefined) await vi.advanceTimersByTimeAsync(1000);
    return pause;
  }
  return { askAgainLater, nativeFetch, timePause };
}

test('the pauses grow from a minute to a quarter of an hour, and phones differ', async () => {
  const phones: number[][] = [];
  for (const chance of [0, 0.99]) {
    // Must come before `startPhone`, because `STRETCH` is computed once, when the module loads. A
    // chance of 0 gives the factor 1, and 0.99 gives 1.495, so 4 failures pause for 8 or 11.96
    // minutes.
    vi.spyOn(Math, 'random').mockReturnValue(chance);
    const { timePause } = await startPhone();
    const pauses: number[] = [];
    for (const failures of [1, 2, 3, 4, 5, 50]) pauses.push(await timePause(failures));
    phones.push(pauses.map(Math.round));
  }
  expect(phones).toEqual([
    [1, 2, 4, 8, 10, 10],
    [1, 3, 6, 12, 15, 15],
  ]);
});

test.each([
  ['in seconds', () => '1800'],
  ['as a date', () => new Date(Date.now() + 30 * MINUTE).toUTCString()],
])('a service that says %s when it wants to be asked again is left in peace', async (_, say) => {
  const { nativeFetch, timePause } = await startPhone();
  vi.spyOn(simulatedCloud, 'handle').mockImplementation(
    async () => new Response(null, { status: 503, headers: { 'Retry-After': say() } }),
  );
  void nativeFetch(simulatedSettings.healthDataEndpoint);
  await vi.advanceTimersByTimeAsync(100);

  const pause = await timePause(1);
  // Until the service's 30 minutes are over, a check only starts another pause of 1 to 1.5
  // minutes. The first check after them therefore comes before minute 32.
  expect(pause).toBeGreaterThan(29);
  expect(pause).toBeLessThan(32);
});

test('no other service waits for that once one has answered well', async () => {
  const { nativeFetch, timePause } = await startPhone();
  vi.spyOn(simulatedCloud, 'handle')
    .mockResolvedValueOnce(new Response(null, { status: 503, headers: { 'Retry-After': '1800' } }))
    .mockResolvedValueOnce(new Response(null));
  for (let request = 0; request < 2; request += 1) {
    void nativeFetch(simulatedSettings.healthDataEndpoint);
    await vi.advanceTimersByTimeAsync(100);
  }
  expect(await timePause(1)).toBeLessThan(3);
});

test.each([
  ['without a network', network.goOffline, network.goOnline],
  ['in the background', () => appState.set('background'), () => appState.set('active')],
])('%s it is never time', async (_, leave, comeBack) => {
  const { askAgainLater } = await startPhone();
  const ask = vi.fn();
  askAgainLater(1, ask);
  leave();
  await vi.advanceTimersByTimeAsync(10 * MINUTE);
  expect(ask).not.toHaveBeenCalled();
  comeBack();
  // The checks went on meanwhile, at most 1.5 minutes apart, so 2 minutes are enough to reach the
  // next one.
  await vi.advanceTimersByTimeAsync(2 * MINUTE);
  expect(ask).toHaveBeenCalledOnce();
});
