import { Observable } from 'rxjs';

import type { RelativeTime } from '#platform/relative-time';

import { sleepSheepManager } from '../../../data/processing';
import { SleepSummaryDataSilo } from '../../../data/summary';

/** What is known of a day: its summary, with a night or without, or that nights are worked out. */
export type KnownNight = 'summary' | 'processing';

function findNight(relativeTime: RelativeTime): KnownNight | null {
  if (SleepSummaryDataSilo.getCachedData({ relativeTime })) return 'summary';
  return sleepSheepManager.getState().type === 'ShowSheep' ? 'processing' : null;
}

/** Tells at once what is known, else as soon as anything is. It only watches. */
export function watchNight(relativeTime: RelativeTime): Observable<KnownNight> {
  return new Observable((subscriber) => {
    function tell() {
      const night = findNight(relativeTime);
      if (night) subscriber.next(night);
    }

    SleepSummaryDataSilo.addDataListener({ relativeTime }, tell, false);
    const stopListening = sleepSheepManager.onChange(tell);
    tell();
    return () => {
      SleepSummaryDataSilo.removeDataListener({ relativeTime }, tell);
      stopListening();
    };
  });
}
