import { expect, test } from 'vitest';

import { createTimeWindow } from '#platform/relative-time';
import { simulatedPhone } from '#simulator/phone';

import { startToneStore } from '../../toneStore.fixtures';
import { setCalendarIdsExcludeList, setCalendarSyncIsEnabled } from '../band';
import { getAllCalendars, getCalendarEvents } from './index';

const { permissions } = simulatedPhone;

test("a day's events need the setting and the permission, and leave out what the person does", async () => {
  simulatedPhone.reset({ signedIn: true });
  startToneStore();
  const titles = async () =>
    (await getCalendarEvents(createTimeWindow('D'))).map(({ title }) => title);

  permissions.set('calendar', 'granted');
  expect(await titles()).toEqual([]);

  await setCalendarSyncIsEnabled(true);
  expect(await titles()).toEqual(['Stand-up', 'Lunch with Ada', 'Design review', 'Choir']);
  await setCalendarIdsExcludeList(['work']);
  expect(await titles()).toEqual(['Lunch with Ada', 'Choir']);

  permissions.set('calendar', 'denied');
  expect([await titles(), await getAllCalendars()]).toEqual([[], []]);
});
