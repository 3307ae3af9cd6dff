import { DateTime, type Zone } from 'luxon';

/** The format of times such as "2026-03-29T07:00:00". */
const ISO_WITHOUT_ZONE = "yyyy-MM-dd'T'HH:mm:ss";

/** Texts are always in English, like the names of an alarm's days. */
const ENGLISH = { locale: 'en-US' };

export const createDateTimeFromISOString = (text: string, zone?: string): DateTime =>
  DateTime.fromISO(text, { zone });

export const formatDateTimeISONoTimeZone = (dateTime: DateTime): string =>
  dateTime.toFormat(ISO_WITHOUT_ZONE);

/** A time such as "9:05". */
export const formatAnalogueTimeWithoutPeriodIndicator = (dateTime: DateTime): string =>
  dateTime.toFormat('h:mm');

export const getTimePeriodIndicator = ({ hour }: DateTime): 'AM' | 'PM' =>
  hour < 12 ? 'AM' : 'PM';

/** A date such as "Aug 25, 2022". */
export const formatDateToLocaleString = (dateTime: DateTime): string =>
  dateTime.toLocaleString(DateTime.DATE_MED, ENGLISH);

/** A date such as "Thu Aug 25 2022". */
export const formatToDateStringFormat = (dateTime: DateTime): string =>
  dateTime.toFormat('ccc LLL dd y', ENGLISH);

export const getCurrentDateTime = (zone: string | Zone): DateTime => DateTime.now().setZone(zone);
