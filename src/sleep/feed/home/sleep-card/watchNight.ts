import { Observable } from 'rxjs';

import { printRelativeTime, type RelativeTime } from '#platform/relative-time';

import { nightsInProcess } from '../../../data/processing';
import { SleepSummaryDataSilo } from '../../../data/summary';

/** What is known of a day: its summary, or that its night is being worked out. */
export type KnownNight = 'summary' | 'processing';

function findNight(relativeTime: RelativeTime): KnownNight | null {
  if (SleepSummaryDataSilo.getCachedData({ relativeTime })) return 'summary';
  const day = printRelativeTime(relativeTime);
  return nightsInProcess.getValue().some((night) => night.day === day) ? 'processing' : null;
}

/** Tells what is known of a day, at once or as soon as there is anything. It loads nothing. */
export function watchNight(relativeTime: RelativeTime): Observable<KnownNight> {
  return new Observable((subscriber) => {
    function tell() {
      const night = findNight(relativeTime);
      if (night) subscriber.next(night);
    }

    SleepSummaryDataSilo.addDataListener({ relativeTime }, tell, false);
    const nights = nightsInProcess.subscribe(tell);
    return () => {
      SleepSummaryDataSilo.removeDataListener({ relativeTime }, tell);
      nights.unsubscribe();
    };
  });
}
