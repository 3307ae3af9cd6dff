import { DateTime } from 'luxon';

import { formatTime, platformLocalization } from '#ui/strings';

import { getString } from '../strings';
import type { Segment } from './segments';

/** A time for the screen reader, which would read a single "a" or "p" as a word. */
const speakTime = (iso: string) => formatTime(DateTime.fromISO(iso));

function speakRange(start: string, end: string) {
  return getString('spoken_time_range', { start: speakTime(start), end: speakTime(end) });
}

/**
 * The chart's text for the screen reader: the selected segment, or else the night's beginning and
 * end.
 */
export function describeNight(segments: readonly Segment[], picked: Segment | undefined): string {
  if (picked) {
    const times = speakRange(picked.startTime, picked.endTime);
    return getString('spoken_segment', { title: picked.title, times });
  }

  const [first] = segments;
  if (!first) return platformLocalization.getString('rivuze_null_data_value_accessibility_label');
  const last = segments.reduce((latest, other) => (other.right > latest.right ? other : latest));
  return speakRange(first.startTime, last.endTime);
}
