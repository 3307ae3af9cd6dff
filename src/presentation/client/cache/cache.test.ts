/*
 * Tests the placement cache through the client, against a simulated phone and service. Before each
 * test the phone is reset and the client started, on a clock that the test can move. A typical
 * test places widgets, loads them, lets minutes pass or cuts the connection, and loads again. The
 * load helper returns widget ids in order of arrival and puts the name of a failure last, so
 * ['old', 'ClientNetworkError'] means that a stored widget stood in for a failed request.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS, sleep } from '#platform/utilities';
import { simulatedPresentation } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';
import { launch } from '#simulator/testing';

import {
  answerWith,
  callsOf,
  load,
  passMinutes,
  requestFor,
  resetPhone,
  service,
  settle,
  startClient,
  strategy,
  TOP,
  widget,
} from '../client.fixtures';
import {
  platformDependencies,
  rivuzePresentationClient,
  setZpcDependencies,
  ZPC_CACHE_KEY,
} from '../index';

const { log, metrics, network, storage } = simulatedPhone;

const feed = {
  getPlacementsRequest: {
    pageSlotMappings: { Homepage: ['guaranteedScheduled', 'scheduled'] },
    requestContext: {},
  },
};
const isStored = () => ZPC_CACHE_KEY in storage.entries();
/**
 * Replaces what the service has for the slot. Without arguments, the slot comes back empty.
 */
const place = (...widgets: object[]) => simulatedPresentation.place(TOP, widgets);

/** Starts the application again. */
async function relaunch() {
  // The new client has an empty memory but the same storage. Callers must use the returned load,
  // as the imported one belongs to the first client.
  const fresh = await launch(() => import('../client.fixtures'));
  await fresh.startClient();
  return fresh;
}

beforeEach(async () => {
  await resetPhone();
  await startClient();
});
afterEach(() => void vi.useRealTimers());

test.each([
  [4, 'healthy', ['old', 'older']],
  [6, 'healthy', ['new']],
  [6, 'offline', ['old', 'older', 'ClientNetworkError']],
  [19, 'offline', ['old', 'older', 'ClientNetworkError']],
  [21, 'offline', ['ClientNetworkError']],
])('the shortest-lived widget decides: after %i minutes, %s', async (minutes, state, seen) => {
  // Fresh for min(5, 10) = 5 minutes and usable for min(5 + 60, 10 + 10) = 20, so both widgets
  // still stand in after 19 minutes, and neither after 21.
  place(widget('old', 5, 60), widget('older', 10, 10));
  await load();
  place(widget('new', 5));
  await passMinutes(minutes);
  if (state === 'offline') network.goOffline();

  expect(await load()).toEqual(seen);
});

// JSON.parse gets a string past the type checker. The cache's schema wants a number, so this
// widget counts as one that names no times: fresh for 0 minutes, usable for 7 * 24 * 60.
test.each([
  ['without the trait', widget('last')],
  ['with minutes that are none', widget('last', JSON.parse('"5"'))],
])('a widget %s is asked for each time, and stands in for a week', async (_, last) => {
  place(last);
  expect([await load(), await load()]).toEqual([['last'], ['last']]);
  expect(callsOf('placements')).toHaveLength(2);

  network.goOffline();
  const next = await relaunch();
  expect(await next.load()).toEqual(['last', 'ClientNetworkError']);
  // Moves only the date and fires no timers, so a week passes at once.
  vi.setSystemTime(Date.now() + 7 * 24 * 60 * ONE_MINUTE_MS);
  expect(await next.load()).not.toContain('last');
});

test('a slot that has come back empty holds nothing of what it held before', async () => {
  place(widget('old', 5, 60));
  await load();
  await passMinutes(6);
  // The old entry would be usable for 5 + 60 minutes. Only the empty answer can remove it after 6.
  place();
  await load();

  network.goOffline();
  expect(await load()).toEqual(['ClientNetworkError']);
});

test('the oldest answers make room for new ones', async () => {
  const ask = (about: string) => load(requestFor(['top'], { customMetadata: { about } }));
  const long = 'x'.repeat(150_000);
  // Each entry has a little over 150,000 characters, so two fit into 400,000. Asking for 'first'
  // again moves it behind 'second', which is then the oldest when 'third' needs room.
  for (const about of ['first', 'second', 'first', 'third']) {
    place(widget(about + long));
    await ask(about);
  }

  network.goOffline();
  const kept = await Promise.all(['first', 'second', 'third'].map(ask));
  // Two items are the stored widget and the error; one is the error alone.
  expect(kept.map(({ length }) => length)).toEqual([2, 1, 2]);
  expect(storage.get(ZPC_CACHE_KEY)?.length).toBeLessThan(500_000);
});

test.each([
  ['nothing', {}],
  ['nothing that can be read', { placements: [{ ...TOP, widgetPlacements: [7] }] }],
])('an answer that tells %s of a slot leaves what it held before', async (_, answer) => {
  place(widget('old', 5, 60));
  await load();
  await passMinutes(6);
  answerWith(answer);
  await load();

  // The fetch set by answerWith never touches the simulated network, so going offline has an
  // effect only with the platform's own.
  setZpcDependencies(platformDependencies);
  network.goOffline();
  expect(await load()).toEqual(['old', 'ClientNetworkError']);
});

test('an entry belongs to all its custom metadata, in whatever order', async () => {
  place(widget('one', 5));
  await load(requestFor(['top'], { customMetadata: { a: '1', b: '2' } }));
  await load(requestFor(['top'], { customMetadata: { b: '2', a: '1' } }));
  expect(callsOf('placements')).toHaveLength(1);

  // One different value is enough for an entry of its own.
  await load(requestFor(['top'], { customMetadata: { a: '1', b: '3' } }));
  expect(callsOf('placements')).toHaveLength(2);
});

test("when the service fails, a strategy's old widgets don't join its new ones", async () => {
  simulatedPresentation.place({ ...TOP, slotSource: 'ClientAndServer' }, [widget('server', 5, 60)]);
  await startClient({
    placementStrategies: () => [strategy('Phone', async () => [widget('client', 5, 60)])],
  });
  await load();
  await passMinutes(6);
  network.goOffline();

  // If the strategy's stored widget joined its new one, 'client' would come twice.
  expect(await load()).toEqual(['client', 'server', 'ClientNetworkError']);
});

test("the next start has the feed's cards offline, broken neighbours or not", async () => {
  await load(feed);
  await passMinutes(24 * 60);
  network.goOffline();
  // Cuts off the opening bracket and puts a pair in front, so the text is still valid JSON, but 7
  // is no entry. Only this pair may be lost.
  storage.set(ZPC_CACHE_KEY, `[["broken",7],${storage.get(ZPC_CACHE_KEY)?.slice(1)}`);

  expect(await (await relaunch()).load(feed)).toEqual([
    'charging-person-maya',
    'broadcast-person-maya',
    'ClientNetworkError',
  ]);
});

test('entries that have run out leave the stored item', async () => {
  // Usable for 1 + 0.5 = 1.5 minutes, so it has run out after 2.
  place(widget('brief', 1, 0.5));
  await load();
  await passMinutes(2);
  // Writing the feed's slots also evicts run-out entries of other slots.
  await load(feed);

  expect(storage.get(ZPC_CACHE_KEY)).not.toContain('brief');
  expect(metrics.values('EvictExpiredEntries', 'Count').at(-1)).toBe(1);
});

test.each(['{"cut', '7'])('the stored text %s counts as no cache', async (text) => {
  storage.set(ZPC_CACHE_KEY, text);
  place(widget('one', 5));
  // Stored text is read only when the client starts, so it has to start again after the text was
  // set.
  await startClient();

  expect(await load()).toEqual(['one']);
  expect(log.messages({ level: 'error' })).toEqual([
    expect.stringContaining('Error reading from cache ('),
  ]);
});

test('with a failing storage, memory still serves', async () => {
  storage.setFailing(true);
  place(widget('one', 5));
  await startClient();

  expect([await load(), await load()]).toEqual([['one'], ['one']]);
  expect(callsOf('placements')).toHaveLength(1);
  // One value, as the second load comes from memory and writes nothing.
  expect(metrics.values('WritePlacementDataToCache', 'Success')).toEqual([0]);
  await rivuzePresentationClient.clearCache();
  expect(metrics.values('RemovePlacementDataFromCache', 'Success')).toEqual([0]);
});

test('the log names slot, widget and size, and nothing that a widget says', async () => {
  const unknown = { namespace: 'Homepage', name: 'Unknown', version: 1, text: 'Maya, your pulse' };
  place(widget('Maya, your sleep', 5), unknown);
  await load();
  // Starting again adds the log line of reading the cache to those of loading and writing.
  await startClient();
  // Shows that the private text really went through the cache; otherwise its absence from the log
  // would prove little.
  expect(storage.get(ZPC_CACHE_KEY)).toContain('Maya, your sleep');

  const lines = log.messages();
  expect(lines.join()).toMatch(/Page\.top: HomepageTestWidget-1 \(\d+ characters\)/);
  expect(lines.filter((line) => line.includes('Maya'))).toEqual([]);
});

test('clearing empties memory and storage', async () => {
  await load(feed);
  await rivuzePresentationClient.clearCache();
  network.goOffline();

  expect(isStored()).toBe(false);
  expect(await load(feed)).toEqual(['ClientNetworkError']);
});

describe('another person', () => {
  async function becomeTheo() {
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    await Authentication.setCurrentPersonId('person-theo');
    // The client doesn't wait for the removal that a change of person starts, so the test has to.
    await settle();
  }

  test('gets widgets of their own, and what was stored goes', async () => {
    await load(feed);
    await becomeTheo();

    expect(isStored()).toBe(false);
    expect(await load(feed)).toEqual(['charging-person-theo', 'broadcast-person-theo']);
  });

  test("doesn't get an answer that was on its way", async () => {
    service.delay(500);
    const loading = load(feed);
    // The person changes after 100 of the answer's 500 milliseconds, while the request is under
    // way.
    await sleep(100);
    await becomeTheo();

    expect(await loading).toEqual(['AnswerDroppedError']);
    expect(isStored()).toBe(false);
  });

  test('who came while the client was not running sees nothing of the first', async () => {
    await load(feed);
    // Entries carry their person's id. The relaunched client finds only another's, uses none and
    // removes the item.
    simulatedPhone.authentication.signIn('jonas');
    network.goOffline();

    expect(await (await relaunch()).load(feed)).toEqual(['ClientNetworkError']);
    expect(isStored()).toBe(false);
  });
});
