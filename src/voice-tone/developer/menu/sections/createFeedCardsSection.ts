/*
 * Builds switches and text lines for three stored values that the feed's cards depend on. Two of
 * the values are times, so their switches store a time on one or the other side of a limit, and
 * the feed's own checks turn it back into on or off. Writes are handed to change as functions, so
 * that the caller decides when they run and can read the values afterwards.
 */
import { DateTime } from 'luxon';

import {
  setDOUCardFirstShownTimestamp,
  setIsLastKnownMicStatusEnabled,
  setLastVisitedToneIngressTimestamp,
} from '../../../data/band';
import {
  hasDOUCardBeenShownForLessThanWeek,
  hasToneBeenVisitedMoreThanTwoWeeksAgo,
} from '../../../feed/home';
import type { DebugToolSection } from '../HelperButtonsList';

/**
 * The stored values behind the feed's cards. Times are ISO 8601 texts, or null where nothing is
 * stored.
 */
export interface FeedCardValues {
  isLastKnownMicStatusEnabled: boolean;
  lastVisit: string | null;
  douCardFirstShown: string | null;
}

/**
 * Writes the date in the phone's local style, such as 5/29/2025 for 29 May in American English.
 */
const tellDate = (isoTime: string | null) =>
  isoTime === null ? 'N/A' : DateTime.fromISO(isoTime).toLocaleString();

const daysAgo = (days: number) => DateTime.now().minus({ days }).toISO();

/**
 * Buttons for the stored values behind the feed's cards. Load the values again after each change.
 */
export function createFeedCardsSection(
  { isLastKnownMicStatusEnabled, lastVisit, douCardFirstShown }: FeedCardValues,
  change: (write: () => Promise<void>) => void,
): DebugToolSection {
  return {
    title: 'Feed cards Helpers',
    data: [
      {
        type: 'ToggleSwitch',
        testID: 'toggle-last-known-mic-status',
        name: 'Last known mic status',
        value: isLastKnownMicStatusEnabled,
        onValueChange: (isOn) => change(() => setIsLastKnownMicStatusEnabled(isOn)),
      },
      {
        type: 'ToggleSwitch',
        testID: 'toggle-tone-page-visited',
        name: 'Tone visited more then two weeks ago',
        value: hasToneBeenVisitedMoreThanTwoWeeksAgo(lastVisit),
        // On stores a time 15 days ago, one day past the two weeks, and off stores the present.
        // Neither brings back null, so the line below won't return to N/A.
        onValueChange: (isLongAgo) =>
          change(() => setLastVisitedToneIngressTimestamp(daysAgo(isLongAgo ? 15 : 0))),
      },
      { type: 'ListItemText', name: 'Last time visited Tone', value: tellDate(lastVisit) },
      {
        type: 'ToggleSwitch',
        testID: 'toggle-tone-page-show-for-week',
        name: 'DOU card shown for less then 7 days',
        value: hasDOUCardBeenShownForLessThanWeek(douCardFirstShown),
        // On stores the present, which starts the week anew. Off stores a time 8 days ago, one day
        // past its end.
        onValueChange: (isRecent) =>
          change(() => setDOUCardFirstShownTimestamp(daysAgo(isRecent ? 0 : 8))),
      },
      {
        type: 'ListItemText',
        name: 'DOU card shown first time',
        value: tellDate(douCardFirstShown),
      },
    ],
  };
}
