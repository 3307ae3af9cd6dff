import { DateTime } from 'luxon';

import { ONE_WEEK_MS } from '#platform/utilities';

// The device's cards in the feed. Home loads this file before it shows, so it imports nothing
// large.

export const PRIVACY_CARD = 'pct://nocturo/PrivacyRaveloFeedCard';
export const CALIBRATION_REMINDER = 'pct://nocturo/CalibrationReminderCard';

/** The first cards, which introduce the device. */
const week1Cards = [
  PRIVACY_CARD,
  'pct://nocturo/QSGFeedCard',
  'pct://nocturo/SmartAlarmFeedCard',
  'pct://nocturo/WakeLightFeedCard',
] as const;

/** Later cards, which lead to the voice assistant. */
const week2Cards = [
  'pct://nocturo/SayraRoutinesFeedCard',
  'pct://nocturo/SayraSmartAlarmsFeedCard',
  'pct://nocturo/AskSayraFeedCard',
] as const;

export const promoCards = [...week1Cards, ...week2Cards];
export type PromoCardKey = (typeof promoCards)[number];

const SUNDAY = 7;

function getCardsOfWeek(setUpTime: number | null): readonly string[] {
  if (setUpTime === null) return [];
  const elapsed = Date.now() - setUpTime;
  if (elapsed < ONE_WEEK_MS) return week1Cards;
  return elapsed < 2 * ONE_WEEK_MS ? week2Cards : [];
}

/** The cards that are due, for a device that was set up at that time. */
export function filterFeedCardsByTime(setUpTime: number | null): readonly string[] {
  const isSunday = DateTime.now().weekday === SUNDAY;
  return [...(isSunday ? [CALIBRATION_REMINDER] : []), ...getCardsOfWeek(setUpTime)];
}
