import { Settings } from 'luxon';

/**
 * Makes the phone's language the default for every `DateTime`, as in "MÄR 2024". Digits and the
 * calendar stay those that services can read. Texts that are sent or stored must not contain names
 * of days or months, "AM", or luxon's ready formats, unless they use `{ locale: 'en-US' }`.
 */
export function followPhoneLanguage(): void {
  // A locale may include digits and a calendar, such as "ar-SA-u-ca-islamic-nu-arab".
  const { locale } = new Intl.DateTimeFormat().resolvedOptions();
  Settings.defaultLocale = locale.replace(/-u-.*/, '');
  Settings.defaultNumberingSystem = 'latn';
  Settings.defaultOutputCalendar = 'gregory';
}
