import { DateTime, Settings } from 'luxon';

/** A language in luxon. The library's types leave it out. */
interface Language {
  dtFormatter: (time: DateTime, options: Intl.DateTimeFormatOptions) => { format: () => string };
}

const CLOCK_TIME = { hour: 'numeric', minute: 'numeric', hourCycle: 'h12' } as const;

/**
 * Makes luxon format each month, weekday and "AM" alone. It looks for them among the parts of a
 * date, but an iPhone's engine calls most of them "literal", and they would read "null".
 */
function formatNamesAlone(): void {
  Object.assign(Object.getPrototypeOf(Reflect.get(DateTime.now(), 'loc')), {
    extract(
      this: Language,
      time: DateTime,
      options: Intl.DateTimeFormatOptions,
      name: 'month' | 'weekday' | 'dayperiod',
    ): string {
      if (name !== 'dayperiod') return this.dtFormatter(time, { [name]: options[name] }).format();
      const text = this.dtFormatter(time, CLOCK_TIME).format();
      return text.replace(/\p{N}.*\p{N}/u, '').trim();
    },
  });
}

/**
 * Makes the phone's language the default for every `DateTime`, as in "MÄR 2024". Digits and the
 * calendar stay those that services can read. Texts that are sent or stored must not contain names
 * of days or months, "AM", or luxon's ready formats, unless they use `{ locale: 'en-US' }`.
 */
export function followPhoneLanguage(): void {
  formatNamesAlone();
  // A locale may include digits and a calendar, such as "ar-SA-u-ca-islamic-nu-arab".
  const { locale } = new Intl.DateTimeFormat().resolvedOptions();
  Settings.defaultLocale = locale.replace(/-u-.*/, '');
  Settings.defaultNumberingSystem = 'latn';
  Settings.defaultOutputCalendar = 'gregory';

  // Android's engine keeps to the calendar of some languages, where January has days of two months.
  const [first, last] = [1, 31].map((day) => DateTime.utc(2025, 1, day).toFormat('LLLL'));
  if (first !== last) Settings.defaultLocale = 'en-US';
}
