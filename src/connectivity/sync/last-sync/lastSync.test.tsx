/*
 * Checks how the time of the last sync is worded, kept and shown. The first tests call
 * formatLastSync alone, while the later ones launch the app on a simulated phone, let syncs run
 * and read the rendered row or header. A second launch stands for a new run of the app, which
 * shows what outlives the first. The last test covers the stored flag of the tooltip.
 */
import { act, render, screen } from '@testing-library/react';
import { DateTime } from 'luxon';
import { beforeEach, expect, test, vi } from 'vitest';

import { addPerson } from '#simulator/people';
import { simulatedPhone } from '#simulator/phone';

import { launchSync, pass, preparePhone, WHOLE_SYNC_MS } from '../sync.fixtures';
import {
  getFirstTimeSunsetSimulationTooltip,
  setFirstTimeDeviceCardTooltip,
} from './deviceCardTooltip';
import { formatLastSync } from './formatLastSync';

// Only the phone is prepared here, as the tests launch the app themselves, some of them twice.
beforeEach(preparePhone);

// The ages lie near the limits. A time in the future counts as just now. Minutes, hours and days
// are rounded down, so 179 minutes are 2 h, but years are rounded to the nearest: 14 months are
// 1.17 years and give 1, while 18 months are 1.5 and give 2.
test.each([
  [{ hours: -1 }, undefined, 'just now'],
  [{ seconds: 59 }, undefined, 'a few seconds'],
  [{ seconds: 90 }, 1, 'min'],
  [{ minutes: 179 }, 2, 'h'],
  [{ hours: 47 }, 1, 'day'],
  [{ days: 364 }, 364, 'days'],
  [{ months: 14 }, 1, 'year'],
  [{ months: 18 }, 2, 'years'],
])('%j ago reads %s %s', (age, number, text) => {
  const time = DateTime.now().minus(age);
  // toEqual ignores undefined properties, so the rows without a number match a result that lacks
  // the key.
  expect(formatLastSync(time.toMillis())).toEqual({ number, text });
  // The ISO string takes the other way of parsing. "Just now" has no form with "ago".
  expect(formatLastSync(time.toISO(), true).text).toBe(text === 'just now' ? text : `${text} ago`);
});

test('what is no time reads as missing', () => {
  expect(formatLastSync('soon')).toEqual({ text: '--' });
});

test('the row follows the sync and the clock, and a new run knows the time', async () => {
  const app = await launchSync();
  render(<app.SettingsCardLastSyncStatus />);
  await act(() => vi.dynamicImportSettled());
  await act(() => pass(0));
  expect(screen.queryByText('Not synced yet')).not.toBeNull();

  await act(() => app.start());
  expect(screen.queryByRole('progressbar')).not.toBeNull();
  // The 125 seconds after the sync are rounded down to 2 minutes.
  await act(() => pass(WHOLE_SYNC_MS + 125_000));
  expect(screen.queryByRole('progressbar')).toBeNull();
  expect(screen.queryByText('2 min ago')).not.toBeNull();

  // This run isn't started, so the time it shows must have been stored by the first one.
  const { useLastSyncTimeString } = await launchSync();
  const Header = () => useLastSyncTimeString();
  render(<Header />);
  await act(() => pass(0));
  expect(screen.queryByText('Last sync: 2 min ago')).not.toBeNull();
});

test.each(['at once', 'after a restart'])(
  'the next person has never synced, though the phone has, and the first one finds theirs: %s',
  async (when) => {
    addPerson('maya', { id: 'person-theo', name: 'Theo', welvixEnrollmentStatus: 'ENROLLED' });
    const before = await launchSync();
    // The band reconnects first, so that the upload is later than the request.
    simulatedPhone.band.dropConnection();
    await before.start();
    await pass(WHOLE_SYNC_MS + 2000);
    await before.Authentication.setCurrentPersonId('person-theo');

    // Without a band, the pages are as up to date as the last upload.
    simulatedPhone.bluetooth.turnOff();
    // The time has to be kept apart for each person both in the running app's memory and in what a
    // new launch reads back.
    const next = when === 'at once' ? before : await launchSync();
    await next.start();
    await pass(WHOLE_SYNC_MS);
    const Header = () => next.useLastSyncTimeString();
    render(<Header />);
    await act(() => pass(0));
    // The upload a moment ago belonged to the first person, so it must not appear here.
    expect(screen.queryByText('Not synced yet')).not.toBeNull();

    await act(async () => {
      await next.Authentication.setCurrentPersonId('person-maya');
      await pass(60_000);
    });
    // The first person's own time is back and has aged meanwhile, without being replaced by the
    // other person's.
    expect(screen.queryByText('Last sync: 1 min ago')).not.toBeNull();

    await act(() => next.Authentication.setCurrentPersonId('person-theo'));
    simulatedPhone.bluetooth.turnOn();
    await act(() => pass(WHOLE_SYNC_MS + 5000));
    // With the band reachable again, a pull gives the second person a first time of their own.
    next.pull();
    await act(() => pass(WHOLE_SYNC_MS + 5000));
    expect(screen.queryByText('Last sync: a few seconds ago')).not.toBeNull();
  },
);

test("the device card's tooltip shows until it has been seen", async () => {
  // Nothing is stored yet, and a missing entry means that the tooltip is still to be shown.
  expect(await getFirstTimeSunsetSimulationTooltip()).toBe(true);
  await setFirstTimeDeviceCardTooltip();
  expect(await getFirstTimeSunsetSimulationTooltip()).toBe(false);
});
