import { Settings } from 'luxon';

/**
 * Makes the phone's language that of every `DateTime`: "MÄR 2024". Digits and calendar are those that
 * services read, on any phone. What is sent or stored holds no names of days or months, no "AM", and
 * none of luxon's ready formats, or it says `{ locale: 'en-US' }`.
 */
export function followPhoneLanguage(): void {
  // A language may bring digits and a calendar along, such as "ar-SA-u-ca-islamic-nu-arab".
  const { locale } = new Intl.DateTimeFormat().resolvedOptions();
  Settings.defaultLocale = locale.replace(/-u-.*/, '');
  Settings.defaultNumberingSystem = 'latn';
  Settings.defaultOutputCalendar = 'gregory';
}
