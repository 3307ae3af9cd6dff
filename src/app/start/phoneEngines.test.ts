// The engines of phones differ from Node's: an iPhone's names the parts of a date by the letters of
// the system's pattern and knows only some, and Android's keeps to the calendar of a language.
import { DateTime, Settings } from 'luxon';
import { afterEach, expect, test, vi } from 'vitest';

import { followPhoneLanguage } from './followPhoneLanguage';

const LETTERS: Partial<Record<Intl.DateTimeFormatPartTypes, string>> = {
  weekday: 'E',
  month: 'M',
  day: 'd',
  year: 'y',
  era: 'G',
  hour: 'h',
  minute: 'm',
  second: 's',
  dayPeriod: 'a',
};
const LETTERS_ALONE: typeof LETTERS = { weekday: 'c', month: 'L' };

function becomePhone(system: string, language: string): void {
  const { DateTimeFormat } = Intl;
  const { formatToParts } = DateTimeFormat.prototype;

  vi.spyOn(Intl, 'DateTimeFormat').mockImplementation(function (locale = language, options) {
    const known = system === 'iPhone' ? locale : String(locale).replace('-ca-gregory', '');
    return new DateTimeFormat(known, options);
  });
  if (system !== 'iPhone') return;

  vi.spyOn(DateTimeFormat.prototype, 'formatToParts').mockImplementation(function (
    this: Intl.DateTimeFormat,
    date,
  ) {
    const parts = formatToParts.call(this, date);
    const letters = parts.length > 1 ? LETTERS : LETTERS_ALONE;
    const pattern = parts
      .map(({ type, value }) => letters[type] ?? value.replaceAll(/\p{L}+/gu, "'$&'"))
      .join('');
    const words = this.format(date).match(/[\p{L}\p{M}\p{N}]+|[^\p{L}\p{M}\p{N}]/gu) ?? [];
    return words.map((value, place) => {
      const known = parts.find(({ type }) => LETTERS[type] === pattern[place]);
      return { type: known?.type ?? 'literal', value };
    });
  });
}

afterEach(() => {
  vi.restoreAllMocks();
  Settings.resetCaches();
  followPhoneLanguage();
});

test.each([
  ['iPhone', 'en-US', 'Fri 7:05PM, Fri Jun 13'],
  ['iPhone', 'en-GB', 'Fri 7:05pm, Fri Jun 13'],
  ['iPhone', 'es-US', 'vie 7:05p.m., vie jun 13'],
  ['iPhone', 'de-DE', 'Fr 7:05PM, Fr Jun 13'],
  ['iPhone', 'ja-JP', '金 7:05午後, 金 6月 13'],
  ['iPhone', 'ar-EG', 'الجمعة 7:05م, الجمعة يونيو 13'],
  ['Android phone', 'th-TH', 'ศุกร์ 7:05PM, ศุกร์ มิ.ย. 13'],
  // Its own calendar has other months.
  ['Android phone', 'fa-IR', 'Fri 7:05PM, Fri Jun 13'],
])('an %s in %s writes "%s"', (system, language, text) => {
  becomePhone(system, language);
  followPhoneLanguage();
  const evening = DateTime.fromISO('2025-06-13T19:05', { zone: 'Europe/Berlin' });
  expect(evening.toFormat('ccc h:mma, EEE MMM d')).toBe(text);
});
