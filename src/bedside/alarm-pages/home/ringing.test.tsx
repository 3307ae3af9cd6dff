import { act, fireEvent, screen, within } from '@testing-library/react';
import { DateTime } from 'luxon';
import { expect, test, vi } from 'vitest';

import { Endpoint } from '#bedside/alarms';
import { simulatedPhone } from '#simulator/phone';
import { renderPages } from '#simulator/testing';

import { orvelDeviceAlarmsManifest } from '../manifest';

const { bedside, clock, devices } = simulatedPhone;

const HOUR_MS = 3_600_000;
const CHANGES = 8;
const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
const PHRASES: Readonly<Partial<Record<string, readonly string[]>>> = {
  'Every Day': DAYS,
  Weekdays: DAYS.slice(0, 5),
  Weekends: DAYS.slice(5),
};

/** Dice with the same results each time, so that failures can be repeated. */
function createDice() {
  let last = 9;
  return (sides: number) => {
    last = (last * 48_271) % 2_147_483_647;
    return last % sides;
  };
}

const press = async (role: string, name: RegExp) => {
  const control = await screen.findByRole(role, { name });
  await act(async () => void fireEvent.click(control));
};

/** Reads all that a person can see of the alarm: "7:00 AM, Mon, Wed, …". */
function readRow() {
  const row = screen.getByRole('button', { name: /^\d+:\d\d [AP]M/ });
  const [time = '', ...said] = row.getAttribute('aria-label')?.split(', ') ?? [];
  const days = said.flatMap(
    (words) => PHRASES[words] ?? DAYS.filter((day) => day.slice(0, 3) === words),
  );
  return { time: DateTime.fromFormat(time, 'h:mm a'), days };
}

function nextBySaying(): number {
  const { time, days } = readRow();
  const { hour, minute } = time;
  const today = DateTime.now().startOf('day');
  const coming = Array.from({ length: 8 }, (_, ahead) =>
    today.plus({ days: ahead }).set({ hour, minute }),
  );
  const next = coming.find(
    (at) => at > DateTime.now() && days.includes(DAYS[at.weekday - 1] ?? ''),
  );
  return next?.toMillis() ?? NaN;
}

test('after each of some random changes the device rings when the page says', async () => {
  simulatedPhone.reset({ signedIn: true });
  clock.set('2025-06-13T21:00');
  const endpoint = Endpoint.of(devices.add());
  bedside.assistant.addAlarm({
    assets: [{ assetId: 'system_alerts_sleep_alarm_05', displayName: 'Dawn', type: 'TONE' }],
    extensions: [{ name: 'WAKE_UP_LIGHTS', enablement: 'ENABLED' }],
    trigger: {
      scheduledTime: '2025-06-16T07:00:00',
      recurrence: { freq: 'WEEKLY', byDay: ['MO', 'TU', 'WE', 'TH', 'FR'], interval: 1 },
    },
  });
  await renderPages(
    orvelDeviceAlarmsManifest.pages,
    'AlarmsHomePage',
    { endpoint },
    { slices: { orvelDeviceAlarmsDomain: orvelDeviceAlarmsManifest } },
  );
  const roll = createDice();

  for (let change = 0; change < CHANGES; change += 1) {
    clock.jump(roll(12) * HOUR_MS);
    await press('button', /^\d+:\d\d [AP]M/);
    const { days } = readRow();
    const day = DAYS[roll(7)] ?? '';
    if (roll(2) === 0 || days.join() === day) {
      await press('button', /^Set time/);
      const value = `${String(roll(24)).padStart(2, '0')}:30`;
      fireEvent.change(await screen.findByLabelText('Set time'), { target: { value } });
      await press('button', /^OK$/);
    } else {
      await press('button', /^Set schedule/);
      const sheet = within(await screen.findByRole('dialog', { name: 'Set schedule' }));
      fireEvent.click(sheet.getByRole('switch', { name: day }));
      await press('button', /^Got it$/);
    }
    await press('button', /^update$/i);
    await vi.waitFor(() => expect(screen.queryByRole('button', { name: /^update$/i })).toBeNull());

    expect([change, bedside.nextRinging()]).toEqual([change, nextBySaying()]);
  }
});
