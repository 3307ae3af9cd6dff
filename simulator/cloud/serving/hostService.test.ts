/*
 * Tests what hosting adds to a service: matching routes, misbehaving on demand, recording requests
 * and counting writes. A made-up doorbell service stands behind it, and the number of rings shows
 * whether a route really did its work, whatever the caller got to hear. Time is faked, so delays
 * pass only when a test advances the clock, and simulated state is reset before each test.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';

import { resetSimulatedState, simulatedState } from '#simulator/state';

import { json } from './answers';
import { changesNothing } from './changes';
import { hostService } from './hostService';

/**
 * Lives in simulated state, so the reset before each test puts it back to 0.
 */
const rings = simulatedState('test.rings', () => 0);

/**
 * `handle` takes the requests, and `controls` sets the trouble and reads the records.
 */
const { controls, handle } = hostService('doorbell', {
  host: 'doorbell.simulated.test',
  settings: {},
  routes: {
    'POST /doors/:door/ring': async (request, { door }) => {
      rings.update((count) => count + 1);
      return json({ door, visitor: await request.text() });
    },
    'GET /rooms/:path*': (_, parameters) => json(parameters),
    'POST /doors/look': (request) => {
      // Makes this POST one that `writes` leaves out.
      changesNothing(request);
      return json('Nobody is there.');
    },
    'GET /broken': () => {
      // A plain error, not a `Refusal`, so the answer is a 500.
      throw new Error('a loose wire');
    },
  },
});

function send(path: string, init?: RequestInit) {
  return handle(new Request(`https://doorbell.simulated.test${path}`, init));
}

const ring = (init?: RequestInit) => send('/doors/front/ring', { method: 'POST', ...init });

beforeEach(() => {
  vi.useFakeTimers();
  resetSimulatedState();
});
afterEach(() => void vi.useRealTimers());

describe('routes', () => {
  it('may take the rest of a path as one parameter', async () => {
    // The escaped space is decoded, while the slash between the two parts stays.
    expect(await (await send('/rooms/attic/left%20wall')).json()).toEqual({
      path: 'attic/left wall',
    });
    // The rest of the path can't be missing altogether.
    expect((await send('/rooms')).status).toBe(404);
  });

  it('get the parameters of their path, and the body', async () => {
    const response = await send('/doors/back%20door/ring?loud', { method: 'POST', body: 'Maya' });
    expect(await response.json()).toEqual({ door: 'back door', visitor: 'Maya' });
  });

  // A known path with the wrong method, an empty parameter and a part too many are all 404.
  it.each([
    ['GET', '/doors/front/ring', 404],
    ['POST', '/doors//ring', 404],
    ['POST', '/doors/front/ring/twice', 404],
    ['GET', '/broken', 500],
  ])('answer %s %s with %i', async (method, path, status) => {
    expect((await send(path, { method })).status).toBe(status);
  });
});

describe('a service in trouble', () => {
  it('refuses as often as told, also requests that come at once', async () => {
    controls.refuse(503, 2);
    // All three start before any is answered, so each has to use up its refusal on arrival. If
    // that happened later, the third could be refused as well.
    const responses = await Promise.all([ring(), ring(), ring()]);
    expect(responses.map(({ status }) => status)).toEqual([503, 503, 200]);
    // Only the third request reached the route.
    expect(rings.get()).toBe(1);
    // Once used up, a fault no longer shows among the troubles.
    expect(controls.trouble()).toEqual({});
  });

  it.each([
    ['it recovers', () => controls.recover()],
    ['the simulator is reset', resetSimulatedState],
  ])('goes on refusing until %s', async (_, mend) => {
    // Without a number, the refusal has no end of its own.
    controls.refuse(429);
    expect([(await ring()).status, (await ring()).status]).toEqual([429, 429]);
    mend();
    expect((await ring()).status).toBe(200);
  });

  it('answers nonsense that looks like success', async () => {
    controls.answerNonsense(1);
    const response = await ring();
    expect(response.ok).toBe(true);
    // The status says success, so only reading the body as JSON reveals the fault.
    await expect(response.json()).rejects.toThrow(/JSON/);
    expect(rings.get()).toBe(0);
  });

  it('does its work before it loses the answer', async () => {
    controls.loseAnswer(1);
    // `fetch` rejects with a `TypeError` when the network fails, and the caller here sees the
    // same.
    await expect(ring()).rejects.toThrow(TypeError);
    // Here the ring counts although the caller got an error. When the connection breaks halfway,
    // in the next test, it doesn't.
    expect(rings.get()).toBe(1);
  });

  it('does nothing when the connection breaks halfway', async () => {
    controls.breakOff(1);
    await expect(ring()).rejects.toThrow(TypeError);
    expect(rings.get()).toBe(0);
  });

  it('is slow, beside any fault', async () => {
    controls.delay(3000);
    controls.refuse(500, 1);
    const answered = vi.fn<(status: number) => void>();
    // Not awaited, because the answer can't come before the clock is advanced below.
    void ring().then(({ status }) => answered(status));

    await vi.advanceTimersByTimeAsync(2999);
    expect(answered).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1);
    expect(answered).toHaveBeenCalledWith(500);
    // The single refusal is used up, but the delay stays until it is taken back.
    expect(controls.trouble()).toEqual({ delayMs: 3000 });
  });

  it.each([
    ['slow', () => controls.delay(120_000)],
    ['silent', () => controls.silence()],
  ])('is %s until the caller gives up, and then does nothing', async (_, misbehave) => {
    misbehave();
    const caller = new AbortController();
    // Catches at once, so the rejection is handled when it comes and can be examined as a value.
    const outcome = ring({ signal: caller.signal }).catch((error: unknown) => error);

    // A minute is half of the slow service's delay, so neither case has answered when the caller
    // gives up.
    await vi.advanceTimersByTimeAsync(60_000);
    caller.abort();
    expect(await outcome).toMatchObject({ name: 'AbortError' });
    // Giving up must also clear the timer of the delay, or it would still fire later.
    expect(vi.getTimerCount()).toBe(0);
    expect(rings.get()).toBe(0);
  });
});

it('keeps a record of the latest requests, refused ones too', async () => {
  // These fill the record to its limit of 100. The refused request after them pushes out the
  // oldest, so the length stays the same.
  for (let count = 0; count < 100; count++) await ring();
  controls.refuse(503);
  await ring({ headers: { 'X-Mood': 'patient' }, body: 'Jonas' });

  expect(controls.requests()).toHaveLength(100);
  expect(controls.requests().at(-1)).toMatchObject({
    method: 'POST',
    url: 'https://doorbell.simulated.test/doors/front/ring',
    headers: { 'x-mood': 'patient' },
    body: 'Jonas',
  });
});

it('counts what it has written, whether or not anybody heard of it', async () => {
  await ring();
  controls.loseAnswer(1);
  await ring().catch(() => {});
  // One ring was answered and one lost its answer, but both did their work.
  expect(controls.writes()).toBe(2);

  controls.refuse(503, 1);
  await ring();
  controls.breakOff(1);
  await ring().catch(() => {});
  await send('/doors//ring', { method: 'POST' });
  await send('/doors/look', { method: 'POST' });
  await send('/rooms/attic');
  // Nothing since then counts: a refusal, a broken connection, a path without a route, a POST
  // marked as changing nothing, and a GET.
  expect(controls.writes()).toBe(2);
});

it('drops a slow request that a reset has overtaken', async () => {
  controls.delay(1000);
  void ring();
  await vi.advanceTimersByTimeAsync(500);

  resetSimulatedState();
  // Goes 500 ms past the moment at which the ring was due, so it would have shown up by now.
  await vi.advanceTimersByTimeAsync(1000);

  expect(rings.get()).toBe(0);
});
