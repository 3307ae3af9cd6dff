import { DateTime } from 'luxon';

/** "3:11 PM", whatever the phone's language, as the words around it. */
export const formatTime = ({ hour, minute }: Pick<DateTime, 'hour' | 'minute'>): string =>
  // In UTC no time is skipped.
  DateTime.utc(2000, 1, 1, hour, minute).toFormat('h:mm a', { locale: 'en-US' });
