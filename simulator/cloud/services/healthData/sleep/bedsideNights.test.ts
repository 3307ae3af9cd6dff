/*
 * Checks which device a night is credited to, and whether it has readings of the room and the
 * skin, while devices are added, removed or cut off. Each test starts from a freshly reset phone,
 * sets up its devices and then asks for the sleep summary or lists the nights. Time is faked, so a
 * later night or a finished computation appears only after the clock is advanced.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { NativeDeviceDiscovery } from '#native';
import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { askAs } from '../askAs';
import { simulatedHealthData } from '../simulatedHealthData';

const { devices } = simulatedPhone;
const BEDSIDE = 'D9WT2L7PXK4MQS';
const BAND = 'C5VJ8R3NZ6HGDE';
const DAY_MS = 86_400_000;

async function look(day: string) {
  const { data } = await askAs(
    'maya',
    `{
      sleepSummary(input: { timeString: "${day}", period: Day }) {
        ... on DailySleepSummary {
          sourceAttributes { ... on SleepSourceAttributesDevice { deviceTypeId } }
          averageTemperature { __typename }
          skinTemperature { __typename }
        }
      }
    }`,
  );
  return data;
}

const NO_NIGHT = { sleepSummary: null };
const nightOf = (deviceTypeId: string, room: boolean, skin: boolean) => ({
  sleepSummary: {
    sourceAttributes: { deviceTypeId },
    averageTemperature: room ? { __typename: 'SleepEnvironmentReading' } : null,
    skinTemperature: skin ? { __typename: 'SkinTemperature' } : null,
  },
});

beforeEach(() => {
  vi.useFakeTimers();
  simulatedPhone.reset({ signedIn: true });
});

test('the band records the night and the bedside device the room, or both if it is alone', async () => {
  simulatedPhone.band.pair();
  expect(await look('2025-06-13')).toEqual(nightOf(BAND, false, true));
  devices.add();
  expect(await look('2025-06-13')).toEqual(nightOf(BAND, true, true));

  simulatedPhone.reset({ signedIn: true });
  const device = devices.add();
  expect(await look('2025-06-13')).toEqual(nightOf(BEDSIDE, true, false));
  // With neither device left, the night comes from the history again, under the default band type,
  // which equals BAND.
  devices.remove(device);
  expect(await look('2025-06-13')).toEqual(nightOf(BAND, false, true));
});

test('the bedside device records a night without the band, until a sync has brought the band’s', async () => {
  simulatedPhone.band.pair();
  devices.add();
  // The night that ended on the 12th began before this time and stays visible. The next one is
  // hidden, which counts as a band that wasn't worn.
  simulatedHealthData.hideHistory('person-maya', { from: '2025-06-12T18:00' });
  expect(await look('2025-06-12')).toEqual(nightOf(BAND, true, true));
  expect(await look('2025-06-13')).toEqual(nightOf(BEDSIDE, true, false));

  simulatedHealthData.sendNight('person-maya', '2025-06-13');
  // Sending only begins a computation. The bedside night computed before is still the answer until
  // 8000 ms have passed.
  expect(await look('2025-06-13')).toEqual(nightOf(BEDSIDE, true, false));
  await vi.advanceTimersByTimeAsync(8000);
  expect(await look('2025-06-13')).toEqual(nightOf(BAND, true, true));
});

test('a bedside device that has just been set up knows nothing of the nights before', async () => {
  simulatedPhone.band.pair();
  await NativeDeviceDiscovery.reportDiscovery({ namespace: BEDSIDE, identifier: 'NEW' });
  expect(await look('2025-06-13')).toEqual(nightOf(BAND, false, true));
  // A device counts only for nights that began after it joined, so the first one with a room ends
  // on the 14th.
  await vi.advanceTimersByTimeAsync(DAY_MS);
  expect(await look('2025-06-14')).toEqual(nightOf(BAND, true, true));
});

test('whoever is new has a night from the bedside device once it is set up', async () => {
  addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
  await NativeDeviceDiscovery.reportDiscovery({ namespace: BEDSIDE, identifier: 'NEW' });
  await vi.advanceTimersByTimeAsync(DAY_MS);
  const nights = simulatedHealthData.listNights('person-theo', 2);
  // The list runs from today back: first the night after the set-up, then the one before it.
  expect(nights.map(({ known }) => known?.source)).toEqual([BEDSIDE, undefined]);
});

test('nights that were kept without a Wi-Fi come days late, and are computed then', async () => {
  devices.add();
  devices.setReachability('UNREACHABLE');
  await vi.advanceTimersByTimeAsync(2 * DAY_MS);
  const isComputing = () =>
    simulatedHealthData.listNights('person-maya', 3).map((night) => night.isComputing);
  expect(await look('2025-06-13')).toEqual(nightOf(BEDSIDE, true, false));
  // The history leaves this night to the bedside device, which hasn't sent it, so there is neither
  // an answer nor a computation.
  expect(await look('2025-06-14')).toEqual(NO_NIGHT);
  expect(isComputing()).toEqual([false, false, false]);

  devices.setReachability('OK');
  expect(await look('2025-06-14')).toEqual(NO_NIGHT);
  // These are the 15th, 14th and 13th: both late nights arrive together, while the 13th was
  // finished long ago.
  expect(isComputing()).toEqual([true, true, false]);
  await vi.advanceTimersByTimeAsync(8000);
  expect(await look('2025-06-14')).toEqual(nightOf(BEDSIDE, true, false));
  expect(isComputing()).toEqual([false, false, false]);
});
