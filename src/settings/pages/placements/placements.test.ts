import { beforeEach, expect, test } from 'vitest';

import {
  deviceInformationHandler,
  initializeDeviceInformationHandler,
} from '#connectivity/devices';
import {
  commonInit,
  commonManifestStore,
  dispatch,
  initializeStatumFromManifests,
} from '#core/store';
import { SettingsManager, TextExampleWidget, type SlotId } from '#settings/framework';
import { simulatedPhone } from '#simulator/phone';

import { registerDemoPlacements } from '../developer/demoPlacements';
import { calling } from './calling';
import { registerPlacements } from './registerPlacements';
import { qsgSelfServiceSlotId as guides, tipsAndTricksSlotId as tips } from './selectionSlots';

const { bandWithScreen, devices, storage } = simulatedPhone;
const manager = SettingsManager.getInstance();

const onMainPage = (slotName: string) => ({ pageId: 'SettingsMain', slotName });

/** The keys of the widgets that the slot would draw. */
async function keysIn({ pageId, slotName }: SlotId): Promise<string[]> {
  const placements = await manager.getPlacements({
    getPlacementsRequest: { requestContext: {}, pageSlotMappings: { [pageId]: [slotName] } },
  });
  return placements.flatMap(manager.transformPayloadForSlot).map(({ uniqueKey }) => uniqueKey);
}

beforeEach(async () => {
  simulatedPhone.reset({ onboarded: true });
  initializeStatumFromManifests({ common: commonManifestStore });
  dispatch(commonInit());
  initializeDeviceInformationHandler(deviceInformationHandler);

  // This registers providers before the settings are ready, as other domains may.
  const row = TextExampleWidget.createPlacement({ key: 'bedside', text: '' });
  const provider = calling('Bedside', async () => [row]);
  for (const slot of [guides, tips]) manager.registerChannel(slot, 'bedside', provider);
  registerPlacements();
  registerDemoPlacements();
});

test.each([
  {
    who: 'has a band and a bedside device',
    prepare: () => [bandWithScreen.pair(), devices.add()],
    cards: [['band'], ['G092XK10423204PA']],
    rows: ['band'],
    choices: [
      ['Orvel Vistel quick start guide', 'bedside'],
      ['qzv_tips_and_tricks', 'bedside'],
    ],
  },
  {
    who: 'has put the pairing off',
    prepare: () => storage.set('HasUserSkippedStoredAccessoryPairing', 'true'),
    cards: [['band'], []],
    rows: ['no_band'],
    choices: [['Orvel Band quick start guide'], ['rossel_tips_and_tricks', 'bedside']],
  },
  {
    who: 'has no device',
    prepare: () => storage.set('HasUserSkippedStoredAccessoryPairing', 'false'),
    cards: [[], []],
    rows: ['no_band'],
    choices: [['bedside'], ['bedside']],
  },
])('the slots of a person who $who', async ({ prepare, cards, rows, choices }) => {
  prepare();
  const keysOf = (slots: SlotId[]) => Promise.all(slots.map(keysIn));
  const rowSlots = ['Qzv', 'Rossel', 'DevicePlaceholder'].map((of) => `OrvelSettings${of}Widget`);

  expect(await keysOf(['DeviceCard-Band', 'DeviceCard-Bedside'].map(onMainPage))).toEqual(cards);
  expect((await keysOf(rowSlots.map(onMainPage))).flat()).toEqual(rows);
  expect(await keysOf([guides, tips])).toEqual(choices);
});

test('the battery toggles are there only with a battery', async () => {
  const slot = {
    pageId: 'NotificationsSettingPage',
    slotName: 'OrvelNotificationBatterySettingSlot',
  };
  expect(await keysIn(slot)).toEqual([]);

  bandWithScreen.pair();
  expect(await keysIn(slot)).toEqual(
    ['header', 'low', 'charged'].map((end) => `Notification-B7QK4M2XW9TPLN-battery-${end}`),
  );
});
