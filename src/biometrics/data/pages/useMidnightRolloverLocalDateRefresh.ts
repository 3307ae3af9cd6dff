import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import { onAppStateChange } from '#native';

/**
 * Compares the dates in the phone's present zone: after a flight, a held time may fall on another
 * day.
 */
function isSameLocalDay(a: DateTime, b: DateTime): boolean {
  return a.toISODate() === b.toISODate() && a.zoneName === b.zoneName;
}

/** A time of today, which stays the same object until the local date changes. */
export function useMidnightRolloverLocalDateRefresh(): DateTime {
  const [today, setToday] = useState<DateTime>(() => DateTime.now());

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;

    function compareDate() {
      const now = DateTime.now();
      setToday((held) => (isSameLocalDay(held, now) ? held : now));
      clearTimeout(timer);
      timer = setTimeout(compareDate, now.endOf('day').toMillis() + 1 - now.toMillis());
    }

    compareDate();
    // Timers don't run while the phone sleeps, so the return to the application is a check as well.
    const stopListening = onAppStateChange((state) => {
      if (state === 'active') compareDate();
    });
    return () => {
      clearTimeout(timer);
      stopListening();
    };
  }, []);

  return today;
}
