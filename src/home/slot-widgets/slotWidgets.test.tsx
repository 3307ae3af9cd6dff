import { act, render, renderHook, waitFor } from '@testing-library/react';
import { DateTime } from 'luxon';
import { Text } from 'react-native';
import { beforeEach, expect, test, vi } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import { RenderGuard } from '#home/cards';
import { recordDeviceOobeInformation } from '#home/device-onboarding';
import { Authentication } from '#platform/authentication';
import { ONE_MINUTE_MS } from '#platform/utilities';
import {
  createWidgetTransformer,
  rivuzePresentationClient,
  type WidgetRequest,
} from '#presentation/client';
import { corePresentationManifest, UncachedElementWrapperWidgetV1 } from '#presentation/manifests';
import { Core, Homepage } from '#presentation/schema';
import { simulatedCloud, simulatedPresentation } from '#simulator/cloud';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { LoadingState, useSlotWidgets, WidgetWrapperComponent } from './index';
import type { SlotWidgetsOptions } from './useSlotWidgets';

const TOP = { slotName: 'top', pageId: 'Page' };
const service = simulatedCloud.service('presentation');
const placementCalls = () => service.requests().filter(({ url }) => url.endsWith('/placements'));
const holdAnswer = () =>
  simulatedPhone.steps.stopAfter('presentation.simulated.test/gamma/placements');

function place(...ids: (string | undefined)[]) {
  const traitOf = (widgetId?: string) =>
    widgetId === undefined ? undefined : new Core.IdentifiableTraitV4({ widgetId });
  simulatedPresentation.place(
    TOP,
    ids.map((id) => new Homepage.HomepageTestWidgetV1({ identifiableTrait: traitOf(id) })),
  );
}

const requestFor = (session = 'a'): WidgetRequest => ({
  getPlacementsRequest: {
    pageSlotMappings: { Page: ['top'] },
    requestContext: { customMetadata: { session } },
  },
});

function show(first: WidgetRequest | undefined, options?: SlotWidgetsOptions) {
  const hook = renderHook(({ request }) => useSlotWidgets(request, options), {
    initialProps: { request: first },
  });
  const { result } = hook;
  return {
    result,
    ask: (request: WidgetRequest) => hook.rerender({ request }),
    keys: () =>
      result.current.slotWidgets
        ?.asScrollingPageListItems()
        .get(TOP)
        ?.widgets.map(({ data }) => data.key),
    ends: (state: LoadingState = LoadingState.Complete) =>
      waitFor(() => expect(result.current.loadingState).toBe(state)),
  };
}

beforeEach(async () => {
  simulatedPhone.reset({ paired: true });
  await Authentication.invalidateTokenCache();
  const transformer = createWidgetTransformer(Homepage.HomepageTestWidgetV1, () => <Text />);
  await rivuzePresentationClient.initialize([
    { name: 'Home', schemaVersionMap: { Homepage: 5 }, widgetTransformers: () => [transformer] },
    corePresentationManifest,
  ]);
  place('first');
});

test("joins a slot's sources, and keys each widget by its id or else its place", async () => {
  place('what is new?', undefined);
  const local = new UncachedElementWrapperWidgetV1({ wrappedComponent: <Text /> });
  const { result, keys, ends } = show({
    ...requestFor(),
    inlinePlacementStrategies: [
      { ...TOP, placementProvider: 'Local', getWidgets: async () => [local] },
    ],
  });
  expect(result.current).toMatchObject({
    loadingState: LoadingState.Loading,
    slotWidgets: undefined,
  });

  await ends();
  expect(keys()).toEqual(['Page-top-widget-0', 'whatisnew', 'Page-top-widget-2']);
});

test('what is known stays during a reload and after a failure, and goes when the service drops it', async () => {
  const { result, keys, ends } = show(requestFor());
  await ends();

  service.refuse(400, 1);
  act(() => result.current.reload());
  expect([result.current.loadingState, keys()]).toEqual([LoadingState.Loading, ['first']]);
  await ends(LoadingState.Failed);
  expect([result.current.error, keys()]).toEqual([expect.any(Error), ['first']]);

  place('second');
  act(() => result.current.reload());
  await ends();
  expect([result.current.error, keys()]).toEqual([undefined, ['second']]);
});

test('with showsLastAnswer nobody waits for a slow service, and the new answer takes its place', async () => {
  const first = show(requestFor());
  await first.ends();
  place('second');
  const answer = holdAnswer();

  const { result, keys, ends } = show(requestFor(), { showsLastAnswer: true });
  await waitFor(() => expect(keys()).toEqual(['first']));
  expect(result.current.loadingState).toBe(LoadingState.Loading);
  answer.goOn();
  await ends();
  expect(keys()).toEqual(['second']);
});

test('a slot that is asked for later shows its last answer at once, too', async () => {
  const options = { showsLastAnswer: true, reloadOnRequestChange: true };
  const first = show(requestFor(), options);
  await first.ends();
  const small = requestFor();
  small.getPlacementsRequest.pageSlotMappings = { Page: ['none'] };
  const { ask, keys, ends } = show(small, options);
  await ends();

  const answer = holdAnswer();
  ask(requestFor());
  await waitFor(() => expect(keys()).toEqual(['first']));
  answer.goOn();
  await ends();
});

test('what has failed is loaded again soon', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  service.refuse(400, 1);
  const { keys, ends } = show(requestFor());
  await ends(LoadingState.Failed);

  await act(() => vi.advanceTimersByTimeAsync(2 * ONE_MINUTE_MS));
  await ends();
  expect(keys()).toEqual(['first']);
});

test('what the service gives only some minutes stays no longer than its day', async () => {
  const cachingStrategy = new Core.TtlCachingStrategyV4({
    ttlMinutes: 0,
    maxStaleValidityMinutes: 5,
  });
  const cacheableTrait = new Core.CacheableTraitV4({ cachingStrategy });
  const identifiableTrait = new Core.IdentifiableTraitV4({ widgetId: 'first' });
  simulatedPresentation.place(TOP, [
    new Homepage.HomepageTestWidgetV1({ identifiableTrait, cacheableTrait }),
  ]);
  simulatedPhone.clock.set('2025-06-13T23:59');
  const { result, keys, ends } = show(requestFor());
  await ends();

  simulatedPhone.clock.set('2025-06-14T08:00');
  service.refuse(400, 1);
  act(() => result.current.reload());
  expect(keys()).toEqual(['first']);
  await ends(LoadingState.Failed);
  expect(keys()).toBeUndefined();
});

test('what has failed is loaded once more with the network', async () => {
  const { network } = simulatedPhone;
  service.refuse(400, 1);
  const { keys, ends } = show(requestFor());
  await ends(LoadingState.Failed);
  act(network.goOffline);
  act(network.goOnline);
  await ends();
  expect(keys()).toEqual(['first']);

  act(network.goOffline);
  act(network.goOnline);
  await ends();
  expect(placementCalls()).toHaveLength(2);
});

test.each([
  [true, 2],
  [false, 1],
])(
  'with reloadOnRequestChange %s, an equal and then another request make %i calls',
  async (reloadOnRequestChange, calls) => {
    const { ask, keys, ends } = show(undefined, { reloadOnRequestChange });
    for (const session of ['a', 'a']) {
      ask(requestFor(session));
      await ends();
    }
    ask(requestFor('b'));
    expect(keys()).toEqual(reloadOnRequestChange ? undefined : ['first']);
    await ends();

    expect(placementCalls()).toHaveLength(calls);
  },
);

test("another person sees none of the first one's widgets, though the service is down", async () => {
  const { keys, ends } = show(requestFor());
  await ends();

  service.refuse(400);
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await act(() => Authentication.setCurrentPersonId('person-theo'));
  expect(keys()).toBeUndefined();
  await ends(LoadingState.Failed);
  expect(keys()).toBeUndefined();
});

test("tells the service when the account's devices were set up", async () => {
  initializeDeviceInformationHandler(deviceInformationHandler);
  await recordDeviceOobeInformation('rossel', DateTime.fromSeconds(1_700_000_000));
  await recordDeviceOobeInformation('nocturo');
  await show(requestFor(), { isDeviceCustomMetadataEnabled: true }).ends();

  expect(JSON.parse(String(placementCalls()[0]?.body)).requestContext.customMetadata).toEqual({
    session: 'a',
    oobeEpoch_rossel: '1700000000',
  });
});

function Broken(): never {
  throw new Error('No paint');
}

test.each([
  [false, 'Neighbour'],
  [true, ''],
])(
  'a widget that throws is reported; with shouldThrowRenderErrors %s "%s" stays',
  (shouldThrowRenderErrors, left) => {
    const data = { ...TOP, widget: <Broken />, widgetId: 'w', shouldThrowRenderErrors };
    const { container } = render(
      <RenderGuard source="" onError={vi.fn()}>
        <WidgetWrapperComponent data={data} />
        <Text>Neighbour</Text>
      </RenderGuard>,
    );

    expect(container.textContent).toBe(left);
    expect(simulatedPhone.log.messages({ level: 'error' })).toEqual([
      expect.stringContaining('component for widget ID(w) threw error: No paint. '),
    ]);
    expect(
      simulatedPhone.metrics.values('widgetRendered:Page:top', 'Error').sort((a, b) => a - b),
    ).toEqual([0, 1]);
  },
);
