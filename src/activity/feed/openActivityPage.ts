import { DateTime } from 'luxon';

import { navigate } from '#core/navigation';

export function openActivityPage(timeGranularity: 'D' | 'W'): void {
  navigate('ActivityPage', {
    initialTimeWindow: { referenceTime: DateTime.now().toISO(), timeGranularity },
  });
}
