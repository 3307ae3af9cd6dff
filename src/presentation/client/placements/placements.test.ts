/*
 * Tests how placements from inline strategies, the cache, the service and registered strategies
 * come together, and what providers and slot configurations add. Each test begins with a reset
 * phone, sets up the simulated service, starts the client and loads slots. It then checks the
 * widgets' ids, the calls that were sent, the logs or the metrics.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';

import { sleep } from '#platform/utilities';
import { Core, CustomMetadataNames, Test, Widget } from '#presentation/schema';
import { simulatedPresentation } from '#simulator/cloud';
import { simulatedPhone } from '#simulator/phone';

import {
  BOTTOM,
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
import { rivuzePresentationClient, ZPC_CACHE_KEY } from '../index';

const { log, metrics, storage } = simulatedPhone;

/**
 * Only inline strategies may place such a record, and registered ones drop it.
 */
const local = (widgetId: string) =>
  Object.assign(new Widget('Local', 'Element', 1), {
    identifiableTrait: new Core.IdentifiableTraitV4({ widgetId }),
  });
/**
 * Never settles, so only a time limit can end the wait for it.
 */
const never = () => new Promise<never>(() => {});

beforeEach(resetPhone);
afterEach(() => void vi.useRealTimers());

test('yields inline widgets, then cached ones, then the others as they come', async () => {
  simulatedPresentation.place({ ...TOP, slotSource: 'ClientAndServer' }, [widget('server')]);
  simulatedPresentation.place(BOTTOM, [widget('cached', 5)]);
  await startClient({
    placementStrategies: () => [strategy('Phone', async () => [widget('client'), local('no')])],
  });
  // This puts the bottom slot into the cache, so the request below has to ask the service only for
  // the top one.
  await load(requestFor(['bottom']));
  // The delay lets the registered strategy's widget arrive before the service's.
  service.delay(100);

  // The cached widget is ready at once but still has to wait for this one. Both widgets called
  // "no" are of the kind that their strategy may not place, so neither shows up.
  const inline = strategy('Page', () => sleep(50).then(() => [local('inline'), widget('no')]));
  const request = { ...requestFor(['top', 'bottom']), inlinePlacementStrategies: [inline] };

  expect(await load(request)).toEqual(['inline', 'cached', 'client', 'server']);
  expect(callsOf('placements').at(-1)?.body).toContain('{"Page":["top"]}');
});

// The last column counts the calls to the service over two loads. The second load comes from the
// cache, so either the service or the strategy is used, and only once: "Server" means 1 call and 1
// - 1 = 0 runs of the strategy. Without a configuration, a registered strategy makes the slot a
// "Client" one.
test.each([
  ['Server', ['server'], 1],
  ['Client', ['client'], 0],
  [undefined, ['client'], 0],
] as const)('a slot with a strategy and the source %s', async (slotSource, ids, calls) => {
  if (slotSource) simulatedPresentation.place({ ...TOP, slotSource }, [widget('server', 5)]);
  const getWidgets = vi.fn(async () => [widget('client', 5)]);
  await startClient({ placementStrategies: () => [strategy('Phone', getWidgets)] });

  expect([await load(), await load()]).toEqual([ids, ids]);
  expect(callsOf('placements')).toHaveLength(calls);
  expect(getWidgets).toHaveBeenCalledTimes(1 - calls);
});

test('strategies that throw or hang cost the others nothing, and slow ones come late', async () => {
  await startClient({
    // Six seconds would be too long for an inline strategy, but registered ones have a minute.
    placementStrategies: () => [
      strategy('Hanging', never),
      strategy('Slow', () => sleep(6000).then(() => [widget('slow')])),
      strategy('Broken', () => {
        // This throws before there is a promise, which must end like a rejection.
        throw new Error('Oops');
      }),
      strategy('Good', async () => [widget('good')]),
    ],
  });
  const loading = load();
  await passMinutes(1);

  expect(await loading).toEqual(['good', 'slow']);
  expect(log.messages({ level: 'error' })).toEqual([
    'Broken in slot Page.top errored: Error: Oops',
    'Hanging in slot Page.top exceeded timeout 60000ms',
  ]);
  // Each pair holds "Success" and "Timeout", so "0,0" is an error that wasn't a timeout.
  const counts = ['Hanging', 'Broken', 'Good'].map((name) =>
    metrics.list(`ClientsidePlacements.Page.top.${name}`).map(({ value }) => value),
  );
  expect(counts.map(String)).toEqual(['0,1', '0,0', '1,0']);
});

test('a caller that stops early waits for nobody, and nothing is cached', async () => {
  await startClient({
    placementStrategies: () => [
      strategy('Good', async () => [widget('good', 5)]),
      strategy('Hanging', never),
    ],
  });

  for await (const batch of rivuzePresentationClient.getPlacementsGenerator(requestFor(['top']))) {
    // The cache's batch comes first and is empty here, so the loop goes on to the first batch with
    // content. Leaving it closes the generator before it reaches the write to the cache.
    if (batch.length > 0) break;
  }
  expect(log.messages({ level: 'error' })).toEqual([]);

  // This passes the hanging strategy's limit, so that a late write would be noticed.
  await passMinutes(1);
  expect(storage.entries()).not.toHaveProperty([ZPC_CACHE_KEY]);
});

describe('custom metadata providers', () => {
  const provider = (getMetadata: () => Promise<Core.CustomMetadata>, slotName = 'top') => ({
    id: CustomMetadataNames.TestCustomMetadata,
    pageSlotMappings: { Page: [slotName] },
    getMetadata,
  });

  test('their records go to the service and to strategies, each for its own slots', async () => {
    const record = (testProp: string) => new Test.TestCustomMetadataV1({ testProp });
    let mood = 'calm';
    const getWidgets = vi.fn(async () => []);
    simulatedPresentation.place(TOP, [widget('server', 5)]);
    await startClient({
      placementStrategies: () => [strategy('Phone', getWidgets, BOTTOM)],
      customMetadataProviders: () => [
        provider(async () => record(mood)),
        provider(async () => record('below'), 'bottom'),
      ],
    });

    await load(requestFor(['top', 'bottom']));
    // Nothing has changed since the first load, so the cache answers. The new mood then changes
    // the slot's record, and the service is asked again: three loads, two calls.
    await load();
    mood = 'lively';
    await load();

    expect(getWidgets).toHaveBeenCalledWith({ metadataList: [record('below')] });
    // The record "below" is missing here, as a strategy alone fills the bottom slot.
    expect(
      callsOf('placements').map(({ body }) => JSON.parse(body).requestContext.customMetadataList),
    ).toEqual(['calm', 'lively'].map((said) => [{ payload: JSON.stringify(record(said)) }]));
  });

  test('the request goes on without those that fail or hang', async () => {
    simulatedPresentation.place(TOP, [widget('server')]);
    await startClient({
      customMetadataProviders: () => [
        provider(() => Promise.reject(new Error('Oops'))),
        provider(never),
      ],
    });
    const loading = load();
    // These six seconds exceed the providers' limit of two.
    await passMinutes(0.1);

    expect(await loading).toEqual(['server']);
    expect(log.messages({ level: 'error' })).toEqual([
      'Metadata provider TestCustomMetadata threw exception: Oops',
      'Metadata provider TestCustomMetadata exceeded timeout of 2000',
    ]);
    expect(metrics.values('MetadataProviderOutcome', 'Timeout')).toEqual([0, 1]);
  });
});

describe('slot configurations', () => {
  test('are asked for once an hour, and once at a time', async () => {
    await startClient();
    await passMinutes(59);
    await load();
    expect(callsOf('slotConfigurations')).toHaveLength(1);

    // This makes 61 minutes since the start. The load looks up two slots, but the refresh that is
    // already running keeps it to one more call.
    await passMinutes(2);
    await load(requestFor(['top', 'bottom']));
    expect(callsOf('slotConfigurations')).toHaveLength(2);
  });

  test('a failed refresh is logged, keeps what is known, and is tried again', async () => {
    simulatedPresentation.place({ ...TOP, slotSource: 'Client' }, [widget('server')]);
    await startClient();
    await passMinutes(61);
    service.refuse(400);

    // The slot has no strategy, so "Client" leaves it empty. If the failed refresh had lost that
    // configuration, the slot would go to the refusing service. Each load tries the refresh again,
    // which makes three calls with the one at the start.
    expect([await load(), await load()]).toEqual([[], []]);
    // Loads don't wait for a refresh, so the last one may still be running.
    await settle();
    expect(callsOf('slotConfigurations')).toHaveLength(3);
    expect(log.messages({ level: 'warn' })).toContainEqual(expect.stringContaining('status 400'));
  });
});
