import { DateTime } from 'luxon';

/**
 * Formats a time such as "3:11 PM". It's English like the words around it, whatever the phone's
 * language.
 */
export const formatTime = ({ hour, minute }: Pick<DateTime, 'hour' | 'minute'>): string =>
  // This uses UTC, which skips no time.
  DateTime.utc(2000, 1, 1, hour, minute).toFormat('h:mm a', { locale: 'en-US' });
