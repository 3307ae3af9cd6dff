import { DateTime } from 'luxon';

import { formatTime, platformLocalization } from '#ui/strings';

import { getString } from '../strings';
import type { Segment } from './segments';

/** With "AM" and "PM" in full: a lone "a" would be read as a word. */
const speakTime = (iso: string) => formatTime(DateTime.fromISO(iso));

function speakRange(start: string, end: string) {
  return getString('spoken_time_range', { start: speakTime(start), end: speakTime(end) });
}

/** What the screen reader says: the picked segment, or else from when to when the night went. */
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
