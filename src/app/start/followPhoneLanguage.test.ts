import { DateTime } from 'luxon';
import { afterEach, expect, test, vi } from 'vitest';

import {
  formatDateToLocaleString,
  formatToDateStringFormat,
  mapDateTimeToNextAlarmString,
  toTrigger,
} from '#bedside/alarms';
import { momentToLocalDate } from '#fitness-plan/base';
import { createRelativeDateTimeString, createTimeWindow } from '#platform/relative-time';
import { startApplication } from '#simulator/testing';
import { getTimeWindowTitle } from '#ui/calendar';
import { formatTime } from '#ui/strings';

import { followPhoneLanguage } from './followPhoneLanguage';

const ARABIC = 'ar-SA-u-ca-islamic-nu-arab';

function speak(language: string): void {
  const { DateTimeFormat } = Intl;
  vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function (locales, options) {
    return new DateTimeFormat(locales ?? language, options);
  });
}

afterEach(() => {
  vi.restoreAllMocks();
  followPhoneLanguage();
});

test.each([
  ['en-US', 'Next alarm: 7:05 PM', 'MAR 2024'],
  ['en-GB', 'Next alarm: 19:05', 'MAR 2024'],
  ['de-DE', 'Next alarm: 19:05', 'MÄR 2024'],
  [ARABIC, 'Next alarm: 7:05 م', 'مارس 2024'],
  ['fa-IR', 'Next alarm: 19:05', 'مارس 2024'],
  ['mr-IN', 'Next alarm: 7:05 PM', 'मार्च 2024'],
])('a phone in %s reads "%s" and "%s"', (language, alarm, month) => {
  speak(language);
  followPhoneLanguage();

  const evening = DateTime.fromISO('2025-06-13T19:05');
  expect(mapDateTimeToNextAlarmString(evening)).toBe(alarm);
  expect(getTimeWindowTitle(createTimeWindow('M', DateTime.fromISO('2024-03-05')))).toBe(month);
  // These texts stay English, as they are used in English sentences.
  expect([
    formatTime(evening),
    formatDateToLocaleString(evening),
    formatToDateStringFormat(evening),
  ]).toEqual(['7:05 PM', 'Jun 13, 2025', 'Fri Jun 13 2025']);
});

test.each(['de-DE', ARABIC, 'fa-IR', 'mr-IN', 'th-TH-u-ca-buddhist-nu-thai'])(
  'alarms, plans and stored periods are the same on a phone in %s',
  (language) => {
    speak(language);
    followPhoneLanguage();

    const dateTime = DateTime.fromISO('2025-06-13T19:05');
    const recurrence = { freq: 'DAILY', interval: 1 } as const;
    expect({
      alarm: toTrigger({ dateTime }).scheduledTime,
      dailyAlarm: toTrigger({ dateTime, recurrence }).scheduledTime,
      dayOfPlan: momentToLocalDate(dateTime),
      periods: (['D', 'W', 'M', 'Y'] as const).map((unit) =>
        createRelativeDateTimeString(dateTime, unit),
      ),
    }).toEqual({
      alarm: '2025-06-13T19:05:00',
      dailyAlarm: '2025-06-13T19:05:00',
      dayOfPlan: '2025-06-13',
      periods: ['2025-06-13', '2025-W24', '2025-06', '2025'],
    });
  },
);

test('the application follows the language from its start on', async () => {
  speak(ARABIC);
  await startApplication();
  expect(DateTime.now().toFormat('LLLL d')).toBe('يونيو 13');
});
