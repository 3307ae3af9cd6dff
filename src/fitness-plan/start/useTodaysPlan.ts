import { useEffect } from 'react';

import { useMidnightRolloverLocalDateRefresh } from '#biometrics/data';

import { refreshPlan } from './startPlan';

/** For a page that shows the plan's week: it loads the new one when a day begins. */
export function useTodaysPlan(): void {
  const today = useMidnightRolloverLocalDateRefresh();
  useEffect(() => void refreshPlan(), [today]);
}
