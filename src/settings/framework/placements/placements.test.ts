import { expect, test, vi } from 'vitest';

import { initializeFeatureGateHandler, refreshFeatureTreatments } from '#platform/configuration';
import { featureGateHandler } from '#platform/feature-gates';
import { simulatedPhone } from '#simulator/phone';

import { fillDeviceSlot, refreshDeviceSlots, SettingsManager, type SlotId } from '..';
import { answering, newSlot, placing, texts } from '../framework.fixtures';
import { requestForOneSlot, type PlacementStrategy } from './Placement';

const { band, gates, log, metrics } = simulatedPhone;
const { getPlacements, listenRefresh, registerChannel, registerPlacement, ...manager } =
  SettingsManager.getInstance();

async function widgetsIn(slot: SlotId) {
  const [placement] = await getPlacements(requestForOneSlot(slot));
  return placement?.widgetPlacements.map(({ widget }) => widget);
}

function slotWith(strategy: PlacementStrategy): SlotId {
  const slot = newSlot();
  registerPlacement(slot.pageId, slot.slotName, { placementProviderName: 'Domain', strategy });
  return slot;
}

test.each([
  ['T2', 'second', []],
  ['constructor', 'fallback', ['Unexpected treatment constructor received from FGS feature Rows']],
  [null, 'fallback', ['Unexpected treatment undefined received from FGS feature Rows']],
])('the treatment %s places the %s list', async (treatment, text, errors) => {
  simulatedPhone.reset({ signedIn: true });
  initializeFeatureGateHandler(featureGateHandler);
  gates.setTreatment('Rows', treatment);
  await refreshFeatureTreatments('all');

  const slot = slotWith({
    type: 'feature',
    featureName: 'Rows',
    mapTreatmentToPlacement: { C: texts('control'), T2: texts('second') },
    fallbackPlacement: texts('fallback'),
  });

  expect(await widgetsIn(slot)).toEqual(texts(text));
  expect(log.messages({ tag: 'SettingsManager' })).toEqual(errors);
});

test('a capability is asked for anew each time', async () => {
  simulatedPhone.reset({ signedIn: true });
  const slot = slotWith({
    type: 'capability',
    capability: 'BatteryLevel',
    supportedCapabilityPlacement: texts('battery'),
    unsupportedCapabilityPlacement: texts('none'),
  });
  expect(await widgetsIn(slot)).toEqual(texts('none'));

  band.pair();
  expect(await widgetsIn(slot)).toEqual(texts('battery'));
});

test('a failing provider costs only its own widgets, and slots come in the order asked for', async () => {
  const { pageId } = newSlot();
  const failing = answering(() => {
    throw new Error('No devices');
  }, 'Failing');
  registerPlacement(pageId, 'A', failing);
  registerPlacement(pageId, 'A', placing(texts('a')));
  registerPlacement(pageId, 'B', { placementProviderName: 'Empty', strategy: { type: 'empty' } });

  const answer = await getPlacements({
    getPlacementsRequest: { requestContext: {}, pageSlotMappings: { [pageId]: ['B', 'C', 'A'] } },
  });

  const [widget] = texts('a');
  expect(answer).toEqual([
    { pageId, slotName: 'B', widgetPlacements: [], isIncomplete: false },
    {
      pageId,
      slotName: 'A',
      widgetPlacements: [{ placementProvider: 'Domain', widget }],
      isIncomplete: true,
    },
  ]);
  expect(log.messages({ tag: 'SettingsManager' })).toEqual([
    `Strategy resolution failed for placement(${pageId},A), continuing with empty list`,
  ]);
  expect(metrics.values('resolveStrategy.callback', 'SuccessRate')).toEqual([0]);
});

test('a provider replaces the one of its name, in its place', async () => {
  const slot = newSlot();
  registerPlacement(slot.pageId, slot.slotName, placing(texts('old'), 'Alarms'));
  registerPlacement(slot.pageId, slot.slotName, placing(texts('goals'), 'Goals'));
  registerPlacement(slot.pageId, slot.slotName, placing(texts('new'), 'Alarms'));

  expect(await widgetsIn(slot)).toEqual(texts('new', 'goals'));
});

test("a callback's trigger reaches the listeners of its slot, for as long as they listen", () => {
  const [slot, other] = [newSlot(), newSlot()];
  const provider = answering(async () => []);
  const ofSlot = registerPlacement(slot.pageId, slot.slotName, provider);
  const ofChannel = registerChannel(slot, 'bedside', provider);
  expect(registerPlacement(other.pageId, other.slotName, placing([]))).toBeUndefined();
  const [listener, bystander] = [vi.fn(), vi.fn()];
  const stop = listenRefresh(slot, listener);
  listenRefresh(other, bystander);

  ofSlot();
  ofChannel();
  stop();
  ofSlot();

  expect(listener).toHaveBeenCalledTimes(2);
  expect(bystander).not.toHaveBeenCalled();
});

test('a slot that depends on the devices is refreshed once with them, however often it was filled', () => {
  const [slot, other] = [newSlot(), newSlot()];
  const provider = answering(async () => []);
  for (const _ of ['start', 'next account']) fillDeviceSlot(slot.pageId, slot.slotName, provider);
  registerPlacement(other.pageId, other.slotName, provider);
  const [listener, bystander] = [vi.fn(), vi.fn()];
  listenRefresh(slot, listener);
  listenRefresh(other, bystander);

  refreshDeviceSlots();

  expect(listener).toHaveBeenCalledTimes(1);
  expect(bystander).not.toHaveBeenCalled();
});

test('channels show only where they are gathered, in the order of their first registration', async () => {
  const slot = newSlot();
  registerChannel(slot, 'bands', placing(texts('old')));
  registerChannel(slot, 'bedside', placing(texts('bedside')));
  registerChannel(slot, 'bands', placing(texts('band')));
  expect(manager.queryChannelList(slot)).toEqual(['bands', 'bedside']);
  expect(manager.getRegisteredPlacementKeys()).toContain(`${slot.pageId},Rows#.!?#bands`);
  expect(await widgetsIn(slot)).toBeUndefined();

  const gathering = answering(() => manager.requestAllChannels(slot));
  registerPlacement(slot.pageId, slot.slotName, gathering);

  expect(await widgetsIn(slot)).toEqual(texts('band', 'bedside'));
  await expect(manager.requestChannel(slot, 'scales')).rejects.toThrow(
    `Failed to request channel: '${slot.pageId}%Rows#scales'`,
  );
});

test('a slot whose channel fails is not taken for an empty one', async () => {
  const slot = newSlot();
  const failing = answering(() => Promise.reject(new Error('No devices')));
  registerChannel(slot, 'bands', failing);
  await expect(manager.requestAllChannels(slot)).rejects.toThrow('Failed to request channel');
});
