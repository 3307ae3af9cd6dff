/*
 * Checks the phone's `fetch` from the application's side: what reaches the service, how a request
 * is named as a step, and how it ends when it's refused, aborted, cut off or outlived by a kill.
 * Each test installs a phone with a spy as its service and loads `#native` afterwards. The
 * interruptions are tried at three moments: before the call, while the service is answering, and
 * while the step waits at a stop.
 */
import { describe, expect, test, vi } from 'vitest';

import { hasSettled, launch } from '#simulator/testing';

import { installSimulatedPhone } from '../installSimulatedPhone';
import { simulatedPhone } from '../simulatedPhone';
import type { Send } from './sendRequest';

const ADDRESS = 'https://service.example/graphql?token=secret';
const { network, steps } = simulatedPhone;

async function startWithService(answer: Send = async () => new Response('fine')) {
  const send = vi.fn<Send>(answer);
  installSimulatedPhone({ send });
  const { nativeFetch } = await launch(() => import('#native'));
  return { send, nativeFetch };
}

test('a request reaches the service with its cookie, as a step named by its operation', async () => {
  const { send, nativeFetch } = await startWithService();
  const body = JSON.stringify({ operationName: 'GetSteps', variables: { day: 'today' } });

  const response = await nativeFetch(ADDRESS, { method: 'POST', headers: { Cookie: 'a=b' }, body });
  // Without a body there is no operation to name, so this step is only host and path. The query
  // string with its token shows up in neither name.
  await nativeFetch(ADDRESS);

  const request = send.mock.calls[0]?.[0];
  expect(await response.text()).toBe('fine');
  expect(await request?.text()).toBe(body);
  expect(request?.headers.get('x-simulated-cookie')).toBe('a=b');
  expect(steps.list()).toEqual(['service.example/graphql GetSteps', 'service.example/graphql']);
});

test('a refused request fails as the network does', async () => {
  const { nativeFetch } = await startWithService();
  // The step's own failure must not get through to the application: `sendRequest` turns a
  // `StepFailedError` into the `TypeError` of a failed network.
  steps.refuse('service.example/graphql');

  await expect(nativeFetch(ADDRESS)).rejects.toThrow(TypeError);
});

describe.each([
  { cause: 'the network is gone', name: 'TypeError', interrupt: () => network.goOffline() },
  { cause: 'it is aborted', name: 'AbortError', interrupt: (by: AbortController) => by.abort() },
])('when $cause', ({ name, interrupt }) => {
  test('a request is not sent', async () => {
    const { send, nativeFetch } = await startWithService();
    const caller = new AbortController();

    interrupt(caller);

    await expect(nativeFetch(ADDRESS, { signal: caller.signal })).rejects.toMatchObject({ name });
    expect(send).not.toHaveBeenCalled();
  });

  test('a request under way fails, and the service is let off', async () => {
    // This service never answers, so only the interruption can settle the request.
    const { send, nativeFetch } = await startWithService(() => new Promise(() => {}));
    const caller = new AbortController();
    const answer = nativeFetch(ADDRESS, { signal: caller.signal });

    interrupt(caller);

    await expect(answer).rejects.toMatchObject({ name });
    expect(send.mock.calls[0]?.[0].signal.aborted).toBe(true);
  });

  test('a request that waits at a stop is never sent', async () => {
    const { send, nativeFetch } = await startWithService();
    const caller = new AbortController();
    const stop = steps.stopBefore('service.example/graphql');
    const answer = nativeFetch(ADDRESS, { signal: caller.signal });

    interrupt(caller);
    // The network is back before the step goes on, so a check of the network alone would let the
    // request through. It's the aborted inner signal that still holds it back.
    network.goOnline();
    stop.goOn();

    await expect(answer).rejects.toMatchObject({ name });
    expect(send).not.toHaveBeenCalled();
  });

  test('a killed application does not hear of it', async () => {
    const { nativeFetch } = await startWithService(() => new Promise(() => {}));
    const caller = new AbortController();
    const answer = nativeFetch(ADDRESS, { signal: caller.signal });

    simulatedPhone.kill();
    // The interruption still rejects the request inside the phone, but the bridge swaps that for a
    // promise that never settles, because the run is dead.
    interrupt(caller);

    expect(await hasSettled(answer)).toBe(false);
  });
});
