import { DateTime, Settings } from 'luxon';

/** A language in luxon. The library's types leave it out. */
interface Language {
  dtFormatter: (time: DateTime, options: Intl.DateTimeFormatOptions) => { format: () => string };
}

/**
 * Makes luxon format each month and weekday alone. It looks for them among the parts of a date, but
 * an iPhone's engine calls most of them "literal", and they would read "null". "AM" and "PM" are in
 * English, as everywhere else.
 */
function formatNamesAlone(): void {
  Object.assign(Object.getPrototypeOf(Reflect.get(DateTime.now(), 'loc')), {
    extract(
      this: Language,
      time: DateTime,
      options: Intl.DateTimeFormatOptions,
      name: 'month' | 'weekday' | 'dayperiod',
    ): string {
      if (name === 'dayperiod') return time.hour < 12 ? 'AM' : 'PM';
      return this.dtFormatter(time, { [name]: options[name] }).format();
    },
  });
}

/**
 * Makes the phone's language the default for every `DateTime`, as in "MÄR 2024". Digits and the
 * calendar stay those that services can read. Texts that are sent or stored must not contain names
 * of days or months, or luxon's ready formats, unless they use `{ locale: 'en-US' }`.
 */
export function followPhoneLanguage(): void {
  formatNamesAlone();
  // A locale may include digits and a calendar, such as "ar-SA-u-ca-islamic-nu-arab".
  const { locale } = new Intl.DateTimeFormat().resolvedOptions();
  Settings.defaultLocale = locale.replace(/-u-.*/, '');
  Settings.defaultNumberingSystem = 'latn';
  Settings.defaultOutputCalendar = 'gregory';

  // Android's engine keeps to a region's own calendar. In Thailand, our 2025 is 2568, and in Iran and
  // Saudi Arabia months begin on other days too, so these phones get English dates.
  const year = DateTime.utc(2025).toLocaleString({ year: 'numeric' });
  if (!year.includes('2025')) Settings.defaultLocale = 'en-US';
}
