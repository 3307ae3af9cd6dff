import { DateTime, Settings } from 'luxon';
import { afterEach, expect, test, vi } from 'vitest';

import {
  formatDateToLocaleString,
  formatToDateStringFormat,
  mapDateTimeToNextAlarmString,
  toTrigger,
} from '#bedside/alarms';
import { momentToLocalDate } from '#fitness-plan/base';
import { createRelativeDateTimeString, createTimeWindow } from '#platform/relative-time';
import { simulatedPhone } from '#simulator/phone';
import { startApplication } from '#simulator/testing';
import { getTimeWindowTitle } from '#ui/calendar';
import { formatTime } from '#ui/strings';

import { followPhoneLanguage } from './followPhoneLanguage';

const { platform } = simulatedPhone;
const ARABIC = 'ar-SA-u-ca-islamic-nu-arab';

/** Gives the phone a language, which its engine handles as the system does. */
function speak(language: string): void {
  const { DateTimeFormat } = Intl;
  const isIPhone = platform.current().name === 'ios';
  vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function (locale = language, options) {
    // Android keeps to a language's own calendar.
    const known = isIPhone ? locale : String(locale).replace('-ca-gregory', '');
    return new DateTimeFormat(known, options);
  });
  if (!isIPhone) return;

  // Among the parts of a date, an iPhone is only sure to know the numbers.
  const { formatToParts } = DateTimeFormat.prototype;
  vi.spyOn(DateTimeFormat.prototype, 'formatToParts').mockImplementation(function (
    this: Intl.DateTimeFormat,
    date,
  ) {
    const parts = formatToParts.call(this, date);
    return parts.map((part) =>
      /^\p{N}+$/u.test(part.value) ? part : { type: 'literal', value: part.value },
    );
  });
}

afterEach(() => {
  vi.restoreAllMocks();
  Settings.resetCaches();
  followPhoneLanguage();
});

test.each([
  ['android', 'en-US', 'Next alarm: 7:05 PM', 'MAR 2024'],
  ['android', 'mr-IN', 'Next alarm: 7:05 PM', 'मार्च 2024'],
  ['android', 'fa-IR', 'Next alarm: 7:05 PM', 'MAR 2024'],
  ['android', 'en-TH', 'Next alarm: 7:05 PM', 'MAR 2024'],
  ['ios', 'fa-IR', 'Next alarm: 19:05', 'مارس 2024'],
  ['ios', ARABIC, 'Next alarm: 7:05 م', 'مارس 2024'],
  ['ios', 'en-GB', 'Next alarm: 19:05', 'MAR 2024'],
  ['ios', 'de-DE', 'Next alarm: 19:05', 'MÄR 2024'],
  ['ios', 'ja-JP', 'Next alarm: 19:05', '3月 2024'],
] as const)('on %s in %s, people read "%s" and "%s"', (system, language, alarm, month) => {
  platform.set(system);
  speak(language);
  followPhoneLanguage();

  const evening = DateTime.fromISO('2025-06-13T19:05');
  expect(mapDateTimeToNextAlarmString(evening)).toBe(alarm);
  expect(getTimeWindowTitle(createTimeWindow('M', DateTime.fromISO('2024-03-05')))).toBe(month);
  expect(evening.toLocaleString(DateTime.DATE_FULL)).toContain('2025');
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
  platform.set('ios');
  speak(ARABIC);
  await startApplication();
  expect(DateTime.now().toFormat('cccc, LLLL d, h:mm a')).toBe('الجمعة, يونيو 13, 3:00 PM');
});
