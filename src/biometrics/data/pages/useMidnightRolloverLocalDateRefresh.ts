import { DateTime } from 'luxon';
import { useEffect, useState } from 'react';

import { onAppStateChange } from '#native';

/** After a flight the instant that is held may fall on another day, though the date is the same. */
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
    // No timer runs while the phone sleeps.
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
